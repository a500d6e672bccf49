namespace Vantrel.Content.Sound;

interface ITone
{
    void SetFrequency(float frequency);

    float Next();
}
