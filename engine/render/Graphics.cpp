#include "engine/render/Graphics.h"

#include "engine/container/Container.h"
#include "engine/core/Log.h"
#include "engine/render/Camera.h"
#include "engine/render/LevelsOfDetail.h"
#include "engine/render/Light.h"
#include "engine/render/Lists.h"
#include "engine/render/Noise.h"
#include "engine/render/Sky.h"
#include "engine/render/TextureGpu.h"
#include "engine/render/Window.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <SDL.h>
#include <malloc.h>

#include <filesystem>
#include <fstream>

namespace engine {
namespace {

constexpr QualityLevel Levels[] = {
    {0.667f, 0, 0, 0, 2, 0.25f, 4, 300}, {0.667f, 0, 1024, 100, 3, 0.5f, 3.5f, 280},
    {1, 0, 1024, 160, 4, 0.75f, 3, 260}, {1, 0, 2048, 200, 6, 1, 1.5f, 170},
    {1, 4, 2048, 240, 8, 1, 1, 60},
};

Vector3 Linear(Color c) { return {c.r * c.r, c.g * c.g, c.b * c.b}; }
// What must be drawn so that this colour is seen: the other way through the shaders' Seen().
float Unseen(float stored) { return -std::log2(1 - std::min(stored * stored, 0.985f)) / 1.6f; }
Vector4 Four(Vector3 v, float w = 0) { return {v.x, v.y, v.z, w}; }

void Copy(GLuint from, GLuint to, int width, int height) {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

Rect Scaled(const Rect& share, float width, float height) {
    return {share.x * width, share.y * height, share.width * width, share.height * height};
}

// As if something stood there right before the eye: nothing behind it is filled. The edge stays open for its neighbours.
void Close(const Rect& pixels) {
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(pixels.x) + 2, int(pixels.y) + 2, std::max(int(pixels.width) - 4, 0),
              std::max(int(pixels.height) - 4, 0));
    glDepthMask(GL_TRUE);
    glClearDepthf(0);
    glClear(GL_DEPTH_BUFFER_BIT);
    glClearDepthf(1);
    glDisable(GL_SCISSOR_TEST);
}

// From the world to a part of the picture alone.
Matrix Narrowed(Matrix toClip, const Rect& share) {
    const Vector2 middle = share.Center() * 2 - Vector2{1, 1};
    for (auto& column : toClip.m) {
        column[0] = (column[0] - middle.x * column[3]) / share.width;
        column[1] = (column[1] - middle.y * column[3]) / share.height;
    }
    return toClip;
}

}  // namespace

GLuint EmptyArray() {
    static const gl::Name<gl::Kind::VertexArray> array(gl::Made(glGenVertexArrays));
    return array;
}

void Upload(const FrameValues& values, gl::Name<gl::Kind::Buffer>& block) {
    if (!block) block = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
    glBindBuffer(GL_UNIFORM_BUFFER, block);
    glBufferData(GL_UNIFORM_BUFFER, sizeof values, &values, GL_STREAM_DRAW);
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, block);
}

void DrawingBoard::Fit(const Texture& onto, int samples) {
    if (samples == _samples) return;
    _samples = samples, _width = onto.Width(), _height = onto.Height();
    _frame = gl::Name<gl::Kind::Framebuffer>(gl::Made(glGenFramebuffers));
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    auto attach = [&](auto& buffer, GLenum to, GLenum format) {
        buffer = gl::Name<gl::Kind::Renderbuffer>(gl::Made(glGenRenderbuffers));
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, _width, _height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, to, GL_RENDERBUFFER, buffer);
    };
    if (samples)
        attach(_color, GL_COLOR_ATTACHMENT0, GL_RGBA8);
    else
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, onto.OnGpu().Picture, 0);
    attach(_depth, GL_DEPTH_ATTACHMENT, onto.DepthBits() == 16 ? GL_DEPTH_COMPONENT16 : GL_DEPTH_COMPONENT24);
}

void DrawingBoard::Use() {
    glBindFramebuffer(GL_FRAMEBUFFER, _frame);
    glViewport(0, 0, _width, _height);
}

void DrawingBoard::Finish(const Texture& onto) {
    if (_samples) Copy(_frame, onto.OnGpu().Frame, _width, _height);
}

void Graphics::Lists::Join(Renderer& renderer, std::size_t& index) {
    index = renderers.size();
    renderers.push_back(&renderer);
    bounds.emplace_back();
    restless.push_back(0);
}

void Graphics::Lists::Leave(std::size_t index) {
    renderers[index] = renderers.back();
    renderers[index]->_index = index;
    renderers.pop_back();
    bounds[index] = bounds.back(), bounds.pop_back();
    restless[index] = restless.back(), restless.pop_back();
}

void Graphics::Lists::SortCameras() {
    std::stable_sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) { return a->Order() < b->Order(); });
}

QualityLevel Graphics::Lists::Level() const {
    QualityLevel level = Levels[quality];
    const QualityLevel& steady = Levels[steadyQuality];
    level.Scale = steady.Scale, level.Samples = steady.Samples;
    level.ShadowSide = level.ShadowReach > 0 ? steady.ShadowSide : 0;
    return level;
}

void Graphics::Lists::UpdateBounds() {
    constexpr std::uint8_t aWhile = 60;
    for (std::size_t i = 0; i < renderers.size(); ++i) {
        const Bounds& now = renderers[i]->WorldBounds();
        if (bounds[i] != now) {
            restless[i] = bounds[i] == Bounds{} ? 0 : aWhile;  // a new one hasn't moved
            bounds[i] = now;
        } else if (restless[i]) {
            --restless[i];
        }
    }
}

// All that lies in the box or pyramid that the matrix leads to.
void Graphics::Lists::Gather(DrawList& list, const Matrix& toClip, unsigned layers) {
    constexpr float inHand = 4;  // metres
    list.SetPlanes(toClip);
    const QualityLevel level = Level();
    const float least = list.ForShadows ? 8 : level.LeastSize;
    list.FarSize = level.FarSize;
    for (std::size_t i = 0; i < renderers.size(); ++i) {
        if (!list.Sees(bounds[i]) || (list.Apart && list.Apart->Holds(bounds[i]))) continue;
        Renderer& renderer = *renderers[i];
        if (renderer._outOfLevel || !(layers >> renderer.Object().Layer() & 1)) continue;
        if (list.ForShadows && !renderer.CastsShadow()) continue;
        const bool moves = restless[i] || renderer.Bends();
        if (list.Takes != DrawList::Motion::Any && moves != (list.Takes == DrawList::Motion::Moving)) continue;
        if (list.PixelsOf(bounds[i].Size.Length(), bounds[i].Center) < least) continue;
        // Asked in each frame: an arrow that has left his hands is hidden like all else. Only what is near can be held.
        const bool mayBeHeld = !list.ForShadows && Distance(bounds[i].Center, list.Eye) < inHand;
        list.Depths = mayBeHeld && renderer.Object().GetAbove<Foremost>() ? 0.01f : 1;
        Guarded("a picture", [&] { renderer.Draw(list); });
        if (list.Takes != DrawList::Motion::Moving) continue;
        const Bounds seen = bounds[i].Moved(toClip);
        list.Around = list.Around == Bounds{} ? seen : list.Around.With(seen);
    }
    if (list.ForShadows) return;
    for (Sheet* sheet : sheets) {
        list.Depths = sheet->Before ? 0 : 1;
        if (sheet->In == Sheet::Space::World && layers >> sheet->Layer & 1) sheet->Draw(list);
    }
    list.Depths = 1;
}

constexpr float Shine = 1.6f;  // a sun of intensity 1

void Graphics::Lists::Illuminate(const Camera& camera, FrameValues& values) {
    const Sky& sky = world.Get<Sky>();
    const Light* sun = nullptr;
    for (const Light* light : lights)
        if (light->GetKind() == Light::Kind::Sun && (!sun || light->Intensity() > sun->Intensity())) sun = light;
    Vector3 sunLight;
    if (sun) {
        sunLight = Linear(sun->Color()) * (sun->Intensity() * Shine);
        values.SunWay = Four(-sun->GetTransform().Forward(), sun->Shadows());
    } else {
        values.SunWay = {0, 1, 0, 0};
    }
    values.SunLight = Four(sunLight);
    const Vector3 ambient = Linear(sky.Ambient());
    values.SkyLight = Four(ambient * 0.9f);
    const Vector3 warm{0.92f, 0.74f, 0.55f},
        thrown = ambient * 0.45f + sunLight * (std::max(values.SunWay.y, 0.f) * 0.16f);
    values.GroundLight = {thrown.x * warm.x, thrown.y * warm.y, thrown.z * warm.z, 0};

    const Color fog = sky.FogColor();
    values.HazeColor = {Unseen(fog.r), Unseen(fog.g), Unseen(fog.b), sky.Fog() ? 1.f : 0.f};
    values.HazeGlow = Four(sunLight * (0.35f * (1 - std::abs(values.SunWay.y))));
    values.HazeShape = {1 / std::max(sky.FogEnd(), 1.f), 0.012f, 0, 0};
    if (const auto& above = sky.Material()) {
        const Vector4 &up = values.SkyLight, &down = values.SunLight;
        // Moonlight is blue: it lights the land and leaves the sky deep.
        const float sun = std::min((down.x + down.y + down.z) * 0.1f, down.x * 0.26f);
        const float day = std::min((up.x + up.y + up.z) * 0.4f + sun, 1.f);
        values.HazeShape.w = std::max(1 - day * 2.5f, 0.f);
        const float risen = std::clamp(day * 2, 0.f, 1.f);
        const float light = day * risen * risen * (3 - 2 * risen);  // nights are deep
        values.SkyTop = Four(Linear(above->Color("_SkyTint")) * (0.02f + 1.5f * light),
                             9 / (0.3f + 0.7f * above->Float("_AtmosphereThickness")));
    } else {
        values.SkyTop = values.HazeColor;
    }
    PlaceLamps(camera, sun, values);
}

// All lights but the sun; only the strongest where the camera is.
void Graphics::Lists::PlaceLamps(const Camera& camera, const Light* sun, FrameValues& values) {
    struct Lamp {
        const Light* light;
        float strength;
    };
    std::vector<Lamp> lamps;
    const Vector3 eye = camera.GetTransform().Position();
    for (const Light* light : lights) {
        if (light == sun || light->Intensity() <= 0) continue;
        const bool far = light->GetKind() == Light::Kind::Sun;
        const float distance =
            far ? 0 : std::max(Distance(light->GetTransform().Position(), eye) - light->Range(), 0.f);
        const float strength = light->Intensity() * (far ? 100 : light->Range()) / (1 + distance * distance);
        if (strength > 1e-4f) lamps.push_back({light, strength});  // one that shines a kilometre away costs as much
    }
    std::stable_sort(lamps.begin(), lamps.end(), [](const Lamp& a, const Lamp& b) { return a.strength > b.strength; });
    lamps.resize(std::min(lamps.size(), static_cast<std::size_t>(Level().Lamps)));
    values.LampCount.x = static_cast<float>(lamps.size());
    for (std::size_t i = 0; i < lamps.size(); ++i) {
        const Light& light = *lamps[i].light;
        const Transform& at = light.GetTransform();
        const Vector3 color = Linear(light.Color()) * light.Intensity();
        if (light.GetKind() == Light::Kind::Sun) {
            values.LampPlace[i] = Four(eye - at.Forward() * 1e5f, 0);
            values.LampLight[i] = Four(color * Shine, -2);
        } else {
            values.LampPlace[i] = Four(at.Position(), 1 / std::max(light.Range(), 0.01f));
            values.LampLight[i] = Four(color * 3.f, -2);
        }
        values.LampWay[i] = {0, 0, 0, 1};
        if (light.GetKind() != Light::Kind::Spot) continue;
        const float edge = std::cos(light.Angle() * ToRadians / 2),
                    within = std::cos(light.Angle() * ToRadians / 2 * 0.7f);
        values.LampLight[i].w = edge;
        values.LampWay[i] = Four(-at.Forward(), 1 / std::max(within - edge, 1e-3f));
    }
}

void Graphics::Lists::Paint(Camera& camera, Texture& target, Shadows its) {
    const float width = static_cast<float>(target.Width()), height = static_cast<float>(target.Height());
    const Transform& at = camera.GetTransform();
    list.Clear();
    list.Eye = at.Position(), list.Forward = at.Forward();
    list.Orthographic = camera.Orthographic();
    list.IsSmoothed = &target == scenery.get();
    list.PixelsPerMetre = camera.Lens(width / height).m[1][1] * height / 2;

    FrameValues values;
    values.ToClip = camera.Lens(width / height) * camera.View();
    values.Eye = Four(list.Eye, static_cast<float>(std::fmod(world.GetClock().Game(), 3600)));
    Illuminate(camera, values);
    values.LampCount.y = list.Orthographic ? 0 : 1 / list.PixelsPerMetre;
    // New things are at once drawn with lamps, too, so that the first one that is lit doesn't hold up its frame.
    static constexpr Vector4 everywhere{};
    list.Lamps = framesSince ? std::span(values.LampPlace, static_cast<std::size_t>(values.LampCount.x))
                             : std::span<const Vector4>(&everywhere, 1);
    for (LevelsOfDetail* group : levels) group->Choose(list, height);
    const QualityLevel level = Level();
    const Vector3 sun{values.SunWay.x, values.SunWay.y, values.SunWay.z};
    if (!Levels[steadyQuality].ShadowSide) shadows.Fit(0);
    if (its != Shadows::None && level.ShadowSide && values.SunWay.w > 0 && values.SunLight != Vector4{}) {
        const float reach =
            list.Orthographic ? std::max(camera.HalfHeight() * 2, level.ShadowReach) : level.ShadowReach;
        if (its == Shadows::Fresh) shadows.Update(*this, list, sun, level.ShadowSide, reach);
        shadows.Describe(values);
    } else {
        ShadowMaps::Off(values);
    }
    // Behind a cover over everything, all is drawn, so that it is ready when that goes.
    const bool hides = &target == scenery.get() && covered.width > 0 && covered.width * covered.height < 0.95f;
    if (hides) hidden.SetPlanes(Narrowed(values.ToClip, covered));
    list.Apart = hides ? &hidden : nullptr;
    Gather(list, values.ToClip, camera.Layers());
    const Sky& sky = world.Get<Sky>();
    if (camera.Clears() == Camera::Background::Sky && sky.Material()) {
        DrawItem item;
        item.Shader = &Shader::Get(sky.Material()->Shader());
        item.Material = sky.Material().get();
        item.Array = EmptyArray();
        item.Count = 12 * 32 * 6, item.Instances = 1;
        item.Distance = DrawList::Sky;
        item.Dark = framesSince && values.HazeShape.w <= 0;  // the stars are its lamps
        list.Add(item);
    }

    Upload(values, block);
    glActiveTexture(GL_TEXTURE0 + Shader::ShadowUnit);
    glBindTexture(GL_TEXTURE_2D, shadows.Depths());
    glActiveTexture(GL_TEXTURE0 + Shader::NoiseUnit);
    glBindTexture(GL_TEXTURE_2D, NoisePicture().OnGpu().Picture);
    target.OnGpu().Board.Use();
    if (camera.Clears() != Camera::Background::Nothing) {
        GLbitfield parts = GL_DEPTH_BUFFER_BIT;
        if (camera.Clears() != Camera::Background::Depth) parts |= GL_COLOR_BUFFER_BIT;
        const Color back = camera.Clears() == Camera::Background::Sky ? sky.FogColor() : camera.BackgroundColor();
        glClearColor(back.r * back.a, back.g * back.a, back.b * back.a, back.a);
        glDepthMask(GL_TRUE);
        glClear(parts);
    }
    if (&target == scenery.get() && covered.width > 0) Close(Scaled(covered, width, height));
    glDepthFunc(GL_LEQUAL);
    list.PaintSolid();
    list.PaintClear();
    counts.Draws += list.Draws, counts.Triangles += list.Triangles;
}

void Graphics::Lists::PaintTarget(Camera& camera, int samples, Shadows its) {
    const auto target = camera.Target();
    if (!target || !target->IsTarget()) return;
    DrawingBoard& board = target->OnGpu().Board;
    board.Fit(*target, samples);
    Paint(camera, *target, its);
    board.Finish(*target);
}

void Graphics::Lists::PaintSheets(int width, int height) {
    std::stable_sort(sheets.begin(), sheets.end(), [](Sheet* a, Sheet* b) { return a->Order < b->Order; });
    for (auto next = sheets.begin(); next != sheets.end();) {
        const float depth = (*next)->Depth;
        flat.Clear();
        for (; next != sheets.end() && (*next)->Depth == depth; ++next)
            if ((*next)->In == Sheet::Space::Screen) (*next)->Draw(flat);
        FrameValues values;
        auto& m = values.ToClip.m;
        m[0][0] = 2 / static_cast<float>(width), m[3][0] = -1;
        m[1][1] = 2 / static_cast<float>(height), m[3][1] = -1;
        m[2][2] = 0;
        if (depth > 0) m[2][3] = 1 / depth;  // towards the middle
        Upload(values, block);
        flat.PaintInOrder();
        counts.Draws += flat.Draws, counts.Triangles += flat.Triangles;
    }
}

// The largest area in which a window hides the world, if it is worth the trouble. Nobody paints there what nobody sees.
Rect Graphics::Lists::Covered() const {
    const float width = static_cast<float>(picture->Width()), height = static_cast<float>(picture->Height());
    Rect largest;
    for (const Sheet* sheet : sheets) {
        if (!sheet->Visible || sheet->In != Sheet::Space::Screen || sheet->Depth > 0) continue;
        auto share = [&](Vector2 at) {
            const Vector3 pixel = sheet->Place.Point({at.x, at.y, 0});
            return Vector2{Clamp01(pixel.x / width), Clamp01(pixel.y / height)};
        };
        const Vector2 from = share(sheet->Covered.Min()), size = share(sheet->Covered.Max()) - from;
        if (size.x * size.y > std::max(largest.width * largest.height, 0.1f))
            largest = {from.x, from.y, size.x, size.y};
    }
    return largest;
}

void Graphics::Lists::Finish() {
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    const Shader::Program& program =
        Shader::Get("Smooth").Use(scenery->Width() == picture->Width() ? Shader::Plain : Shader::Enlarged);
    PropertyBlock values;
    values.SetTexture("_MainTex", scenery);
    values.SetColor("_Pixel",
                    {1 / static_cast<float>(scenery->Width()), 1 / static_cast<float>(scenery->Height()), 0, 0});
    Shader::Set(program, nullptr, &values, nullptr);
    glBindVertexArray(EmptyArray());
    // All around what is covered.
    const int width = picture->Width(), height = picture->Height();
    const Rect hidden = Scaled(covered, static_cast<float>(width), static_cast<float>(height));
    const int left = int(hidden.x), low = int(hidden.y), right = int(hidden.Max().x), top = int(hidden.Max().y);
    const int strips[][4] = {{0, 0, width, low},
                             {0, top, width, height - top},
                             {0, low, left, top - low},
                             {right, low, width - right, top - low}};
    glEnable(GL_SCISSOR_TEST);
    for (const auto& [x, y, wide, high] : strips)
        if (wide > 0 && high > 0) glScissor(x, y, wide, high), glDrawArrays(GL_TRIANGLES, 0, 3);
    glDisable(GL_SCISSOR_TEST);
}

// To build programs takes much memory, of which the driver keeps a part until it is told that no more are to come.
void Graphics::Lists::Tidy() {
    if (std::exchange(knownPrograms, Shader::Built()) != Shader::Built()) framesSince = 0;
    ++framesSince;
    if (framesSince == 30) glReleaseShaderCompiler();
    // The driver works on a thread of its own, some frames behind; who makes music and pictures at a start ends later.
    if (framesSince == 40 || framesSince == 400) malloc_trim(0);
}

// A driver takes long to build a program. So triangles without size are drawn in all the ways in which windows will be, one
// in each frame, while the first pictures are still covered. Sides that are powers of two count as a way of their own.
std::unique_ptr<Sheet> Graphics::Lists::Prepare() {
    static const std::shared_ptr<Texture> none, even = std::make_shared<Texture>(2, 2),
                                                odd = std::make_shared<Texture>(3, 3);
    static const std::pair<std::shared_ptr<Texture>, std::shared_ptr<Texture>> ways[] = {
        {none, none}, {even, none}, {odd, none}, {none, even}, {even, even}, {odd, even}};
    static std::size_t tried = 0;
    if (tried == std::size(ways)) return nullptr;
    scenery->OnGpu().Board.Use();
    Close({0, 0, 8, 8});  // which takes a program of the driver's own
    const auto& [picture, mask] = ways[tried++];
    auto sheet = std::make_unique<Sheet>(world);
    sheet->Corners.resize(3);
    sheet->Indices = {0, 1, 2};
    sheet->Batches.push_back({.Picture = picture, .Mask = {.Picture = mask}, .Count = 3});
    return sheet;
}

void Graphics::Lists::Paint() {
    Window& window = world.Get<Window>();
    window.Open();
    gl::Sweep();
    // Now, while the driver has nothing to do: later it would first finish what it was told until then.
    BringPages();
    for (Sheet* sheet : sheets) sheet->Upload();
    counts = {0, 0, static_cast<int>(renderers.size())};
    UpdateBounds();
    const std::vector<Camera*> all = cameras;
    // On a stage a figure stands alone, and hardly any shadow falls on it. In software samples cost more than a picture
    // that is larger than shown, and a new board for them several frames.
    for (Camera* camera : all)
        if (camera->Target()) PaintTarget(*camera, gl::Open().Software ? 0 : 4, Shadows::None);

    const int width = window.Width(), height = window.Height();
    const QualityLevel level = Level();
    auto fit = [](std::shared_ptr<Texture>& texture, int wide, int high) {
        if (!texture || texture->Width() != wide || texture->Height() != high) texture = Texture::Target(wide, high);
    };
    auto scaled = [&](int side) { return static_cast<int>(static_cast<float>(side) * level.Scale + 0.5f); };
    fit(picture, width, height);
    const std::shared_ptr<Texture> before = scenery;
    fit(scenery, scaled(width), scaled(height));
    // The frame in which a window comes has enough to do: what is still seen of the world, around it, waits for the next.
    const bool wasOpen = covered.width <= 0;
    covered = Covered();
    const int frame = world.GetClock().Frame();
    const bool waits = wasOpen && covered.width > 0 && scenery == before && frame == sceneryOf + 1;
    DrawingBoard& board = scenery->OnGpu().Board;
    board.Fit(*scenery, level.Samples);
    bool first = true;
    for (Camera* camera : all)
        if (!camera->Target()) {
            if (!waits) Paint(*camera, *scenery, first ? Shadows::Fresh : Shadows::AsBefore), sceneryOf = frame;
            first = false;
        }
    glDisable(GL_SCISSOR_TEST);
    if (first) {
        glBindFramebuffer(GL_FRAMEBUFFER, picture->OnGpu().Frame);
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    } else {
        board.Finish(*scenery);
        glBindFramebuffer(GL_FRAMEBUFFER, picture->OnGpu().Frame);
        glViewport(0, 0, width, height);
        Finish();
    }
    const auto coming = Prepare();
    glBindFramebuffer(GL_FRAMEBUFFER, picture->OnGpu().Frame);
    glViewport(0, 0, width, height);
    PaintSheets(width, height);
    if (coming) --counts.Draws, --counts.Triangles;  // nobody sees it
    glFlush();
    Tidy();
}

Graphics::Graphics(World& world) : System(world), _lists(std::make_unique<Lists>(world)) {}
Graphics::~Graphics() = default;

void Graphics::Draw() { _lists->Paint(); }

void Graphics::Render() {
    const Window& window = GetWorld().Get<Window>();
    if (!window.Handle() || gl::Open().Offscreen) return;  // nobody looks
    Draw();
    ShowAgain();
}

void Graphics::ShowAgain() {
    const Window& window = GetWorld().Get<Window>();
    if (!_lists->picture || !window.Handle() || gl::Open().Offscreen) return;
    const Texture& picture = *_lists->picture;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.OnGpu().Frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    const bool isSame = picture.Width() == window.Width() && picture.Height() == window.Height();
    glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), 0, 0, window.Width(), window.Height(),
                      GL_COLOR_BUFFER_BIT, isSame ? GL_NEAREST : GL_LINEAR);
    SDL_GL_SwapWindow(window.Handle());
}

void Graphics::Cover(const std::vector<Color>& colors) {
    const Window& window = GetWorld().Get<Window>();
    if (colors.empty() || !window.Handle() || gl::Open().Offscreen) return;
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glEnable(GL_SCISSOR_TEST);
    const int height = window.Height();
    for (int y = 0; y < height; ++y) {
        const float at =
            static_cast<float>(colors.size() - 1) * (1 - (static_cast<float>(y) + 0.5f) / static_cast<float>(height));
        const auto next = static_cast<std::size_t>(at);
        const Color color = Lerp(colors[next], colors[std::min(next + 1, colors.size() - 1)], at - std::floor(at));
        glScissor(0, y, window.Width(), 1);
        glClearColor(color.r, color.g, color.b, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    glDisable(GL_SCISSOR_TEST);
    SDL_GL_SwapWindow(window.Handle());
}

std::shared_ptr<Texture> Graphics::Picture() {
    Draw();
    const Texture& frame = *_lists->picture;
    auto copy = std::make_shared<Texture>(frame.Width(), frame.Height());
    copy->CopyFrom(frame, 0, 0, frame.Width(), frame.Height());
    for (Color32& pixel : copy->Pixels()) pixel.a = 255;
    return copy;
}

bool Graphics::Screenshot(const std::string& path) {
    const std::string bytes = Picture()->ToPng();
    std::error_code exists;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), exists);
    std::ofstream file(path, std::ios::binary);
    file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    file.close();
    if (!file) LogError("can't write the picture " + path);
    return !bytes.empty() && file;
}

int Graphics::Quality() const { return _lists->quality; }

void Graphics::SetQuality(int level, bool stall) {
    _lists->quality = std::clamp(level, 0, 4);
    if (stall) _lists->steadyQuality = _lists->quality;
}

const Graphics::Counts& Graphics::LastFrame() const { return _lists->counts; }

}  // namespace engine

SYSTEM(engine::Graphics)
