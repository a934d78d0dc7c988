#pragma once
#include "engine/render/Renderer.h"

namespace engine {

class Mesh;
class Texture;
struct Color32;

// An effect told as text: where and how many, and how each particle lives. Times in seconds, lengths in metres, speeds
// in metres a second; a pair is the least and the most.
struct ParticleEffect {
    float Rate = 10;     // a second
    int Burst = 0;       // at once, at each start
    float Duration = 5;  // of the emission; a looping one begins again
    bool Loop = true;
    Vector2 Life{1, 1};
    Vector3 Area;      // size of the box in which they start
    float Radius = 0;  // or of the ball
    Vector3 Direction{0, 1, 0};
    Vector2 Speed{1, 1};
    float Spread = 0;  // degrees about the direction
    float Gravity = 0, Drag = 0;
    Vector2 Size{0.1f, 0.1f};
    float Stretch = 0;                // seconds of flight that a particle is long
    Vector2 Spin;                     // degrees a second
    std::vector<float> SizeOverLife;  // factors at even steps from birth to death
    std::vector<Color> ColorOverLife;
    bool Local = false;  // out particles follow the emitter
    float Ahead = 0;     // they are everywhere, and shown is the area that lies so far before whoever looks
    std::string Sprite;  // none: a soft dot
    std::string Shape;   // or a small solid thing that tumbles, as long as the size says
    bool Glow = false;   // adds light instead of covering
    FIELDS(Rate, Burst, Duration, Loop, Life, Area, Radius, Direction, Speed, Spread, Gravity, Drag, Size, Stretch,
           Spin, SizeOverLife, ColorOverLife, Local, Ahead, Sprite, Shape, Glow)
};

class Particles final : public Renderer {
public:
    Particles();
    ~Particles() override;

    enum class Reach { Alone, WithChildren };
    void Play(Reach reach = Reach::WithChildren);   // from the start; a looping one that runs runs on
    void Stop(Reach reach = Reach::WithChildren);   // what is out lives on
    void Clear(Reach reach = Reach::WithChildren);  // ends what is out as well
    bool IsPlaying() const;                         // emitting, or some are still out

    void SetEmissionRate(float perSecond) { _effect.Rate = perSecond; }
    float Duration() const { return _effect.Duration; }
    float StartLifetime() const { return _effect.Life.y; }  // the longest
    void SetStartLifetime(float seconds);

    const ParticleEffect& Effect() const { return _effect; }
    void SetEffect(ParticleEffect effect);
    void Describe(Fields& fields);  // the effect's fields, and "PlayOnStart"

    // They end below roofs. The picture tells their heights: it repeats over the world, with a pixel for each square of
    // so many metres.
    void SetRoofs(std::shared_ptr<Texture> heights, float metres);
    static Color32 RoofPixel(float height);  // to a sixteenth of a metre

private:
    // Those that leave the emitter in a short span. The graphics card reckons each one's way from this alone.
    struct Wave {
        Vector4 Place[3];  // rows of the emitter's place in the world
        float Birth = 0, Span = 0, Count = 0, Seed = 0;
    };
    struct Gpu;
    void OnEnable() override;
    void OnDisable() override;
    void LateUpdate() override;
    const Transform* Base() const override { return nullptr; }
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    double Now() const;
    void Emit(float birth, float span, float count);
    void DescribeEffect();
    void DescribeShape(const Mesh& shape);

    ParticleEffect _effect;
    bool _playOnStart = true, _emitting = false;
    double _start = 0;  // in game time; births count from here
    float _next = 0;    // when the next wave begins
    float _owed = 0;    // shares of a particle
    unsigned _waveCount = 0;
    int _corners = 6;  // of each particle
    std::vector<Wave> _waves;
    PropertyBlock _values;
    std::unique_ptr<Gpu> _gpu;
};

}  // namespace engine
