// A plane before the stage's camera.
uniform vec4 _TintColor = vec4(0, 0, 0, 1);

vec4 shade()
{
    return _TintColor;
}
