/*
 * Shows particles without keeping each one: the state is a list of waves, each with a place, a
 * birth, a span, a count and a seed. Play starts the time, LateUpdate drops waves that have run
 * out and adds new ones through Emit, and Draw sends the list to the card as one instance for each
 * wave. DescribeEffect turns the effect into the property block that goes along, so it must run
 * after each change of the effect. Births count in seconds from _start.
 */
#include "engine/render/Particles.h"

#include "engine/render/Lists.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "engine/time/Clock.h"

namespace engine {

struct Particles::Gpu {
    gl::Name<gl::Kind::VertexArray> Array;
    gl::Name<gl::Kind::Buffer> Waves;
};

// Fills the block at once, so that Draw finds values even if no effect is ever set.
Particles::Particles() { SetEffect({}); }
Particles::~Particles() = default;

double Particles::Now() const { return GetWorld().GetClock().Game(); }

void Particles::SetEffect(ParticleEffect effect) {
    _effect = std::move(effect);
    DescribeEffect();
}

void Particles::SetStartLifetime(float seconds) {
    if (seconds == _effect.Life.y) return;
    // Life.x keeps its proportion to Life.y: 1 and 2, set to 4, become 2 and 4. From a Life.y of 0
    // there is no proportion, so Life.x stays.
    _effect.Life.x *= _effect.Life.y > 0 ? seconds / _effect.Life.y : 1;
    _effect.Life.y = seconds;
    DescribeEffect();
}

void Particles::DescribeEffect() {
    const ParticleEffect& e = _effect;
    // Colours serve here as carriers of four numbers each; angles go over in radians.
    _values.SetColor("_Life", {e.Life.x, e.Life.y, e.Speed.x, e.Speed.y});
    _values.SetColor("_Area", {e.Area.x, e.Area.y, e.Area.z, e.Radius});
    const Vector3 way = e.Direction.Normalized();
    _values.SetColor("_Way", {way.x, way.y, way.z, e.Spread * ToRadians});
    _values.SetColor("_Fall", {e.Gravity, std::max(e.Drag, 1e-3f), e.Stretch, e.Glow ? 1.f : 0.f});
    _values.SetFloat("_Ahead", e.Ahead);
    _values.SetColor("_Size", {e.Size.x, e.Size.y, e.Spin.x * ToRadians, e.Spin.y * ToRadians});

    // Colours and sizes over life, as a strip of a picture each.
    constexpr int Steps = 32;
    // A new picture each time, not the old one painted over: SetTexture sees a change only when
    // the pointer differs.
    auto ramp = std::make_shared<Texture>(Steps, 2);
    // Keys are spread evenly over life: with three of them, a share of 0.25 lies halfway between
    // the first and the second. At a share of 1 `high` is held at the last key, so nothing is read
    // past the end.
    auto along = [](const auto& keys, float share, auto otherwise) {
        if (keys.empty()) return otherwise;
        const float at = share * static_cast<float>(keys.size() - 1);
        const std::size_t low = static_cast<std::size_t>(at), high = std::min(low + 1, keys.size() - 1);
        return keys[low] + (keys[high] - keys[low]) * (at - static_cast<float>(low));
    };
    // Sizes are divided by the greatest so that they fit into a pixel, and _Most carries the
    // factor: sizes 1 and 2 become 0.5 and 1 with a _Most of 2. The lower limit avoids a division
    // by 0 when all are 0.
    const float most =
        e.SizeOverLife.empty() ? 1 : std::max(1e-4f, *std::max_element(e.SizeOverLife.begin(), e.SizeOverLife.end()));
    for (int i = 0; i < Steps; ++i) {
        const float share = static_cast<float>(i) / (Steps - 1), size = along(e.SizeOverLife, share, 1.f) / most;
        ramp->SetPixel(i, 0, along(e.ColorOverLife, share, Color{}));
        ramp->SetPixel(i, 1, {size, size, size, 1});
    }
    _values.SetTexture("_Ramp", ramp);
    _values.SetFloat("_Most", most);
    _corners = e.Stretch > 0 && e.Sprite.empty() ? 3 : 6;  // streaks are a triangle, not two
    // DescribeShape replaces the corners chosen above, so it must come after them and before
    // _Corners is set.
    if (!e.Shape.empty())
        if (const auto shape = Shape::Get(e.Shape); shape->Body().Near) DescribeShape(*shape->Body().Near);
    _values.SetFloat("_Corners", static_cast<float>(_corners));
    const auto sprite = e.Sprite.empty() ? nullptr : GetWorld().Get<Resources>().Get<Sprite>(e.Sprite);
    // Without a sprite this sets none, which takes away the picture of an earlier effect.
    _values.SetTexture("_MainTex", sprite ? sprite->Texture() : nullptr);
    if (sprite) {
        const Rect uv = sprite->Uv();
        _values.SetTextureOffset("_MainTex", uv.Min());
        _values.SetTextureScale("_MainTex", uv.Size());
    }
}

// The plainest mesh of the shape, as a picture with a column for each corner: so one draw does for all particles.
void Particles::DescribeShape(const Mesh& shape) {
    const Mesh* plain = &shape;
    while (plain->Simpler()) plain = plain->Simpler().get();
    // Read, not Data: the mesh may have left its triangles elsewhere.
    const MeshData mesh = plain->Read();
    // A multiple of 3, so a cut falls between triangles: 682 of them fit.
    constexpr std::size_t Most = 2046;  // a picture may always be so wide
    const std::size_t corners = std::min(mesh.Indices.size(), Most);
    auto picture = std::make_shared<Texture>(static_cast<int>(corners), 3, Texture::Filter::Pixels);
    const Bounds bounds = plain->GetBounds();
    const float longest = std::max({bounds.Size.x, bounds.Size.y, bounds.Size.z, 1e-4f});
    auto write = [&](std::size_t corner, int row, Vector3 v) {
        picture->SetPixel(static_cast<int>(corner), row, {v.x, v.y, v.z, 1});
    };
    const Vector3 half{0.5f, 0.5f, 0.5f};
    for (std::size_t i = 0; i < corners; ++i) {
        // The triangle that corner i belongs to: for 7 it starts at 6, so its corners are 6, 7 and
        // 8. All three get the same normal, which makes the faces flat.
        auto at = [&](std::size_t corner) { return mesh.Vertices[mesh.Indices[i / 3 * 3 + corner]].Position; };
        const Vertex& vertex = mesh.Vertices[mesh.Indices[i]];
        const Color color = vertex.Color;
        // Pixels hold 0 to 1, so directions are halved and shifted: (0, 1, 0) is stored as (0.5,
        // 1, 0.5).
        write(i, 0, Cross(at(1) - at(0), at(2) - at(0)).Normalized() * 0.5f + half);
        write(i, 1, {color.r, color.g, color.b});
        // Measured from the middle and divided by the longest side, a position is at most 0.5 away
        // on each axis, so it fits as well and the proportions stay.
        write(i, 2, (vertex.Position - bounds.Center) / longest + half);
    }
    _values.SetTexture("_Shape", picture);
    _corners = static_cast<int>(corners);
}

void Particles::SetRoofs(std::shared_ptr<Texture> heights, float metres) {
    _values.SetTexture("_Roofs", std::move(heights));
    _values.SetFloat("_RoofMetres", metres);
}
// Height in sixteenths above -512, split into a high and a low byte: 10 gives 522 * 16 = 8352,
// stored as 32 and 160. The limit of 4095 keeps the high byte within 255.
Color32 Particles::RoofPixel(float height) {
    const int sixteenths = static_cast<int>(std::clamp(height + 512, 0.f, 4095.f) * 16);
    return {static_cast<std::uint8_t>(sixteenths / 256), static_cast<std::uint8_t>(sixteenths % 256), 0};
}

void Particles::Play(Reach reach) {
    // A looping effect that already runs is left alone, while one that doesn't loop starts over.
    if (Enabled() && Object().ActiveInScene() && (!_emitting || !_effect.Loop)) {
        _emitting = true;
        // Those that are still out keep their births.
        const double now = Now();
        // Births move with the start: with _start going from 10 to 15, a birth at 4 becomes -1,
        // which is still the moment 14.
        for (Wave& wave : _waves) wave.Birth += static_cast<float>(_start - now);
        _start = now;
        _next = 0;
        if (_effect.Burst > 0) Emit(0, 0, static_cast<float>(_effect.Burst));
    }
    if (reach == Reach::WithChildren)
        for (Particles* below : Object().GetAllBelow<Particles>())
            if (below != this) below->Play(Reach::Alone);
}

// Waves stay, so particles already out live to their end; Clear removes them too.
void Particles::Stop(Reach reach) {
    _emitting = false;
    if (reach == Reach::WithChildren)
        for (Particles* below : Object().GetAllBelow<Particles>(Inactive::Include)) below->_emitting = false;
}

void Particles::Clear(Reach reach) {
    Stop(reach);
    _waves.clear();
    if (reach == Reach::WithChildren)
        for (Particles* below : Object().GetAllBelow<Particles>(Inactive::Include)) below->_waves.clear();
}

bool Particles::IsPlaying() const {
    const float now = static_cast<float>(Now() - _start);
    // The last particle of a wave is born at Birth + Span and may live for Life.y after that.
    return _emitting || std::any_of(_waves.begin(), _waves.end(),
                                    [&](const Wave& wave) { return now < wave.Birth + wave.Span + _effect.Life.y; });
}

void Particles::OnEnable() {
    Renderer::OnEnable();
    if (_playOnStart) Play(Reach::Alone);
}

void Particles::OnDisable() {
    Renderer::OnDisable();
    Clear(Reach::Alone);
}

void Particles::Emit(float birth, float span, float count) {
    const float share = GetWorld().Get<Graphics>().GetLists().Level().Particles;
    // Fractions are carried over, or slow rates would never emit: at 0.625 a call, the first gives
    // none, the second finds 1.25, emits 1 and keeps 0.25.
    _owed += count * share;
    const float whole = std::floor(_owed);
    _owed -= whole;
    if (whole <= 0) return;
    const Matrix& place = GetTransform().ToWorld();
    Wave& wave = _waves.emplace_back();
    // Turns the columns of the matrix into rows, which puts the position into the three w, where
    // ContentBounds reads it.
    for (int row = 0; row < 3; ++row)
        wave.Place[row] = {place.m[0][row], place.m[1][row], place.m[2][row], place.m[3][row]};
    wave.Birth = birth, wave.Span = span, wave.Count = whole;
    // Kept below 65536, since a float can't tell whole numbers apart once they pass 16777216.
    wave.Seed = static_cast<float>(++_waveCount % 65536);
    ContentChanged();
}

void Particles::LateUpdate() {
    const float now = static_cast<float>(Now() - _start);
    // Comes before the test for emitting, so that a stopped effect still runs out.
    std::erase_if(_waves, [&](const Wave& wave) { return now >= wave.Birth + wave.Span + _effect.Life.y; });
    if (!_emitting) return;
    // A wave covers a 32nd of the life, within limits: a life of 2 gives spans of 0.0625, so the
    // list stays short.
    const float span = std::clamp(_effect.Life.y / 32, 1 / 60.f, 0.25f);
    _next = std::max(_next, now - _effect.Life.y);  // a long frame owes no more than would still be seen
    while (_next <= now && _emitting) {
        const float end = _next + span;
        Emit(_next, span, _effect.Rate * span);
        // Play gives the first burst; later ones come when a step crosses into a new round. With a
        // Duration of 2, a step from 1.95 to 2.05 goes from round 0 to round 1 and bursts at its
        // end. Without Loop, that crossing ends the emitting instead.
        const float round = std::max(_effect.Duration, 0.01f);
        if (!_effect.Loop && end >= round)
            _emitting = false;
        else if (_effect.Burst > 0 && std::floor(end / round) > std::floor(_next / round))
            Emit(end, 0, static_cast<float>(_effect.Burst));
        _next = end;
    }
}

Bounds Particles::ContentBounds() const {
    const ParticleEffect& e = _effect;
    const float life = e.Life.y;
    // Adds up the farthest of everything, so the box is rather too large than too small: a Gravity
    // of 10 over a life of 2 alone counts 20.
    const float reach =
        e.Area.Length() / 2 + e.Radius + std::abs(e.Speed.y) * life + std::abs(e.Gravity) * life * life / 2 + e.Size.y;
    Bounds bounds{GetTransform().Position(), {}};
    // Waves may have been left behind where the object was, so each one's own place is taken in
    // before the box grows by the reach on every side.
    for (const Wave& wave : _waves) bounds = bounds.With({{wave.Place[0].w, wave.Place[1].w, wave.Place[2].w}, {}});
    bounds.Size += Vector3::One() * (reach * 2);
    return bounds;
}

void Particles::Draw(DrawList& list) {
    if (_waves.empty() || list.ForShadows) return;
    // With Local all waves take the object's present place, so particles already out move along
    // with it; otherwise they keep the place of their birth.
    if (_effect.Local)
        for (Wave& wave : _waves) {
            const Matrix& place = GetTransform().ToWorld();
            for (int row = 0; row < 3; ++row)
                wave.Place[row] = {place.m[0][row], place.m[1][row], place.m[2][row], place.m[3][row]};
        }
    if (!_gpu) {
        _gpu = std::make_unique<Gpu>();
        _gpu->Array = gl::Name<gl::Kind::VertexArray>(gl::Made(glGenVertexArrays));
        _gpu->Waves = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
        glBindVertexArray(_gpu->Array);
        glBindBuffer(GL_ARRAY_BUFFER, _gpu->Waves);
        // Four attributes of four floats, read straight from the memory of a Wave: a change to its
        // fields must keep this layout. The divisor of 1 moves on once for each instance, not for
        // each vertex.
        for (GLuint i = 0; i < 4; ++i) {
            glEnableVertexAttribArray(6 + i);
            glVertexAttribDivisor(6 + i, 1);
            glVertexAttribPointer(6 + i, 4, GL_FLOAT, GL_FALSE, sizeof(Wave),
                                  reinterpret_cast<void*>(i * sizeof(Vector4)));
        }
    }
    glBindBuffer(GL_ARRAY_BUFFER, _gpu->Waves);
    // Allocates afresh each time, so the driver need not wait for a draw that still reads the
    // former content.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(_waves.size() * sizeof(Wave)), _waves.data(), GL_STREAM_DRAW);

    // Instances of one draw share a single vertex count, so the largest wave sets it: with waves
    // of 3 and 5 and 6 corners, both run through 30 vertices.
    float most = 0;
    for (const Wave& wave : _waves) most = std::max(most, wave.Count);
    _values.SetFloat("_Now", static_cast<float>(Now() - _start));
    DrawItem item;
    const auto material = SharedMaterial();
    // A material's shader goes before the effect's own choice between glowing and plain.
    item.Shader = &Shader::Get(material ? material->Shader() : _effect.Glow ? "Sparks" : "Particles");
    item.Material = material.get();
    item.Block = &_values;
    item.Array = _gpu->Array;
    item.Count = static_cast<std::uint32_t>(most) * static_cast<std::uint32_t>(_corners);
    item.Instances = static_cast<std::uint32_t>(_waves.size());
    item.Distance = Dot(WorldBounds().Center - list.Eye, list.Forward);
    list.Add(item);
}

void Particles::Describe(Fields& fields) {
    _effect.Describe(fields);
    fields.Field("PlayOnStart", _playOnStart);
    // Reading fills only _effect, so the block must be made anew; writing changes nothing.
    if (fields.Reading()) DescribeEffect();
}

}  // namespace engine

COMPONENT(engine::Particles)
