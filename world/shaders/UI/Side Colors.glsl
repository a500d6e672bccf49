// Grey marks in the colour of a side: uv1.x is 0 for enemies and 1 for the player.
uniform sampler2D _MainTex;
uniform vec4 _EnemyColor = vec4(1, 0.35, 0.3, 1);
uniform vec4 _PlayerColor = vec4(0.3, 0.7, 1, 1);

vec4 shade()
{
    return mainTexel(uv0) * color * (uv1.x < 0.5 ? _EnemyColor : _PlayerColor);
}
