/*
 * Paints the depth maps from which the sun's shadows are read, a near and a far one side by side
 * in one texture. Update fits both around the eye, gathers what stands still and what moves, and
 * repaints the still things into a kept picture only when their print changes. Copies of that
 * picture then get the moving things on top. Describe gives shaders the placement from the latest
 * Update, so it has to come after it.
 */
#include "engine/render/Lists.h"
#include "engine/time/Clock.h"

#include <bit>

namespace engine {
namespace {

constexpr float Depth = 400;    // metres along the light that a map holds
constexpr float Looks = 4;      // at a shadow's edge
constexpr float Slack = 0.15f;  // metres that something may have moved until its shadow is read a frame later

float Snap(float value, float step) { return std::round(value / step) * step; }

}  // namespace

// Each row computes (axis · point - center) / half, which turns the map's box into -1 to 1. Along
// the light that reaches 200 metres to either side of _depth.
Matrix ShadowMaps::ToClip(const Map& map) const {
    const Vector3 away = -_sun;
    Matrix m;
    auto row = [&](int index, Vector3 axis, float center, float half) {
        m.m[0][index] = axis.x / half, m.m[1][index] = axis.y / half, m.m[2][index] = axis.z / half;
        m.m[3][index] = -center / half;
    };
    row(0, _right, map.Center.x, map.Half);
    row(1, _up, map.Center.y, map.Half);
    row(2, away, _depth, Depth / 2);
    return m;
}

void ShadowMaps::Picture::Make(int side, bool compares) {
    Depths = gl::Name<gl::Kind::Texture>(gl::Made(glGenTextures));
    glBindTexture(GL_TEXTURE_2D, Depths);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT16, side * 2, side);
    // Copies compare on lookup and blend the results; the kept picture is read as raw depths,
    // which must not be mixed.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, compares ? GL_COMPARE_REF_TO_TEXTURE : GL_NONE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, compares ? GL_LINEAR : GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, compares ? GL_LINEAR : GL_NEAREST);
    // Beyond the edge nobody looks, and to begin anew is less work than to stop there.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_REPEAT);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_REPEAT);
    Frame = gl::Name<gl::Kind::Framebuffer>(gl::Made(glGenFramebuffers));
    glBindFramebuffer(GL_FRAMEBUFFER, Frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, Depths, 0);
    glDepthMask(GL_TRUE);
    glClear(GL_DEPTH_BUFFER_BIT);
}

void ShadowMaps::Fit(int side) {
    if (side == _side) return;
    _side = side;
    _kept = {};
    for (Copy& copy : _copies) copy = {};
    _shown = _newest = 0;
    if (side) _copies[0].Make(side, true);
    if (side && gl::Open().Software) _copies[1].Make(side, true);
    // With the prints forgotten, the next Update finds both maps changed and fills the new
    // pictures.
    for (Map& map : _maps) map.StillPrint = 0;
}

// All lies beyond them.
void ShadowMaps::Off(FrameValues& values) { values.ShadowShape = {0, 0, 1e9f, 0}; }

void ShadowMaps::Gather(Graphics::Lists& lists, Map& map, const DrawList& view) {
    for (DrawList* list : {&map.Still, &map.Moving}) {
        list->Clear();
        list->ForShadows = list->Orthographic = true;
        list->Takes = list == &map.Still ? DrawList::Motion::Still : DrawList::Motion::Moving;
        // The near map's still list is already filled when the far map gets it, because Update
        // gathers map 0 first.
        list->Apart = &map == &_maps[0] ? nullptr : &_maps[0].Still;
        list->PixelsPerMetre = static_cast<float>(_side) / (map.Half * 2);
        list->Eye = view.Eye, list->Forward = -_sun;
        lists.Gather(*list, ToClip(map), ~0u);
    }
}

void ShadowMaps::Update(Graphics::Lists& lists, const DrawList& view, Vector3 sun, int side, float reach) {
    Fit(side);
    // The light turns in steps that are too small to be seen. Between them nothing moves, so edges never crawl.
    if (Dot(sun, _sun) < 0.999998f) {
        _sun = sun;
        // Under a nearly vertical sun, Up is almost parallel to the light and the cross product
        // would shrink to nothing.
        _right = Cross(std::abs(sun.y) < 0.99f ? Vector3::Up() : Vector3::Forward(), -sun).Normalized();
        _up = Cross(-sun, _right);
    }
    // Steps of 16 metres keep the matrix, and so the print, unchanged while the eye moves a
    // little.
    _depth = Snap(Dot(view.Eye, -_sun), 16);

    const float halves[] = {reach / 8, reach};
    _reach = reach;
    bool renewed[2];
    for (int i = 0; i < 2; ++i) {
        Map& map = _maps[i];
        map.Half = halves[i];
        // Whole pixels, and coarse steps: a map is good for a while.
        const float step = map.Half * 2 / static_cast<float>(side) * static_cast<float>(side / 16);
        const Vector3 center = view.Eye + view.Forward * (map.Half * 0.5f);
        // With a reach of 80 and a side of 1024, a far pixel is 0.156 metres and the map moves by
        // 64 of them, 10 metres; the near map moves by 1.25.
        map.Center = {Snap(Dot(center, _right), step), Snap(Dot(center, _up), step), 0};
        Gather(lists, map, view);
        std::uint64_t print = map.Still.Print() | 1;
        // The matrix belongs to the print, since a map that moved must be repainted even if its
        // list is the same.
        for (const auto& column : ToClip(map).m)
            for (const float part : column) print = print * 31 + std::bit_cast<std::uint32_t>(part);
        renewed[i] = print != std::exchange(map.StillPrint, print);
    }
    for (int i = 0; i < 2; ++i)
        if (renewed[i]) PaintStill(i);
    // With two copies they take turns; with one, before and _newest are both 0.
    const int before = std::exchange(_newest, _copies[1].Frame ? 1 - _newest : 0);
    Copy& copy = _copies[_newest];
    copy.Since = lists.world.GetClock().Frame();
    for (int i = 0; i < 2; ++i) PaintMoving(i, copy);
    glDisable(GL_SCISSOR_TEST);
    // Describe knows only the current matrices, so the earlier copy may be shown only if it was
    // painted with the same ones.
    const auto isStillRight = [&](int i) { return _copies[before].Parts[i].StillPrint == _maps[i].StillPrint; };
    const bool isLast = copy.Since - _copies[before].Since <= 1;
    _shown = isLast && isStillRight(0) && isStillRight(1) ? before : _newest;
}

void ShadowMaps::Begin(int index, const Picture& picture) {
    FrameValues values;
    values.ToClip = ToClip(_maps[index]);
    Upload(values, _block);
    glBindFramebuffer(GL_FRAMEBUFFER, picture.Frame);
    glViewport(index * _side, 0, _side, _side);
    // The viewport does not limit glClear, but the scissor does; without it, clearing one map
    // would wipe its neighbour.
    glScissor(index * _side, 0, _side, _side);
    glEnable(GL_SCISSOR_TEST);
    glDepthMask(GL_TRUE);
}

void ShadowMaps::PaintSolid(DrawList& list, float slack) {
    glEnable(GL_POLYGON_OFFSET_FILL);
    // The second value counts depth steps, 65536 over 400 metres, or about 6 millimetres each. A
    // slack of 0.15 adds some 24.6 of them.
    glPolygonOffset(1.5f, 3 + slack / Depth * 65536);
    list.PaintSolid();
    glDisable(GL_POLYGON_OFFSET_FILL);
}

void ShadowMaps::PaintStill(int index) {
    if (!_kept.Frame) _kept.Make(_side, false);
    Begin(index, _kept);
    glClear(GL_DEPTH_BUFFER_BIT);
    PaintSolid(_maps[index].Still, 0);
}

// Where things move, and where they were: what stands still there, and they on top of it.
void ShadowMaps::PaintMoving(int index, Copy& copy) {
    Map& map = _maps[index];
    Copy::Part& part = copy.Parts[index];
    const std::uint64_t print = map.Moving.Print();
    // Prints are kept per copy, because with two copies each one last saw the world two turns ago.
    const bool all = map.StillPrint != std::exchange(part.StillPrint, map.StillPrint);
    if (print == std::exchange(part.MovingPrint, print) && !all) return;
    const float half = static_cast<float>(_side) / 2, more = half / map.Half + 2;  // a metre, for arms that reach out
    Bounds now = map.Moving.Around;
    // From -1 to 1 into pixels: with a side of 1024, center 0 becomes 512. The near map at Half 10
    // gets a margin of 51.2 + 2 pixels on each side.
    if (now != Bounds{}) now = {(now.Center + Vector3::One()) * half, now.Size * half + Vector3::One() * (more * 2)};
    const Bounds before = std::exchange(part.Touched, now);
    // Bounds{} means nothing was there, so it stays out of the union.
    const Bounds touched = now == Bounds{} ? before : before == Bounds{} ? now : now.With(before);

    Begin(index, copy);
    if (!all) {
        // Clamping keeps the box inside this map's own square and its width from going negative.
        const auto within = [&](float at) { return std::clamp(static_cast<int>(at), 0, _side); };
        const int left = within(touched.Min().x), bottom = within(touched.Min().y);
        glScissor(index * _side + left, bottom, within(touched.Max().x) - left, within(touched.Max().y) - bottom);
    }
    glActiveTexture(GL_TEXTURE0 + Shader::ShadowUnit);
    glBindTexture(GL_TEXTURE_2D, _kept.Depths);
    Shader::Get("Copy").Use(Shader::Plain);
    glDisable(GL_CULL_FACE);
    glDisable(GL_BLEND);
    // Depth is written only while the depth test is on, so it stays on and GL_ALWAYS lets the kept
    // depths replace the old ones.
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_ALWAYS);
    glBindVertexArray(EmptyArray());
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glDepthFunc(GL_LEQUAL);
    PaintSolid(map.Moving, _copies[1].Frame ? Slack : 0);  // else what flees the light would lie in its own shadow
}

void ShadowMaps::Describe(FrameValues& values) const {
    const Matrix toClip = ToClip(_maps[0]);
    auto row = [&](int index) {
        // Halving and adding 0.5 turns -1 to 1 into the 0 to 1 of a texture lookup.
        return Vector4{toClip.m[0][index] / 2, toClip.m[1][index] / 2, toClip.m[2][index] / 2,
                       toClip.m[3][index] / 2 + 0.5f};
    };
    values.ShadowRight = row(0), values.ShadowUp = row(1), values.ShadowDepth = row(2);
    // Far = (near - 0.5) * scale + ShadowFar.yz. With equal centers and a scale of 1/8, the near
    // edge at 1 lands at 0.5625. Depth needs no such step, as both maps share _depth.
    const float scale = _maps[0].Half / _maps[1].Half;
    const Vector3 apart = (_maps[0].Center - _maps[1].Center) / (_maps[1].Half * 2);
    values.ShadowFar = {scale, apart.x + 0.5f, apart.y + 0.5f, 0};
    const float pixel = 2 / static_cast<float>(_side);
    // The first two are metres per pixel. The third is one over the reach; Off puts 1e9 there, a
    // reach of a billionth of a metre.
    values.ShadowShape = {_maps[0].Half * pixel, _maps[1].Half * pixel, 1 / _reach, Looks};
}

}  // namespace engine
