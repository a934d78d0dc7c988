// Shows what a text looks or sounds like: each name becomes build/seen/NAME.png or .wav.
//
//     ./build/look Tools/BigAxe Frames/Panel      shapes and sprites; a folder, "Tools/*", becomes one sheet
//     ./build/look icons                          the sprites of all shapes on one sheet
//     ./build/look Windows/Kettle                 a template of the interface, on wide and narrow screens
//     ./build/look figures/Wolf figures/Wolf/Run  all that a kind of figure does, or one motion of it, large
//     ./build/look World/Wind "Music/*"           sounds, each with a picture of its tones over time

#include "Figures.h"

#include "engine/audio/AudioClip.h"
#include "engine/gui/Canvas.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/shapes/Photograph.h"
#include "engine/shapes/Sprites.h"
#include "engine/shapes/Workshop.h"
#include "engine/time/Clock.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>

using namespace engine;

namespace {

void Save(const std::string& name, const std::string& extension, const std::string& bytes) {
    std::string file = name;
    std::replace(file.begin(), file.end(), '*', '_');
    const std::filesystem::path path = "build/seen/" + file + extension;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary) << bytes;
    std::cout << path.string() << '\n';
}

// Pictures side by side on the interface's paper.
class Sheet {
public:
    Sheet(int columns, int count, int width, int height)
        : _columns(std::min(columns, count)),
          _width(width),
          _height(height),
          _rows((count + _columns - 1) / _columns),
          _sheet(_columns * width, _rows * height,
                 std::vector<Color32>(static_cast<std::size_t>(_columns * width * _rows * height),
                                      Color32(196, 170, 130))) {}

    void Add(const std::function<Color(int x, int y)>& pixel, int width, int height) {
        const int left = _next % _columns * _width + (_width - width) / 2,
                  low = (_rows - 1 - _next / _columns) * _height + (_height - height) / 2;
        ++_next;
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const Color color = pixel(x, y), under = _sheet.Pixel(left + x, low + y);
                _sheet.SetPixel(left + x, low + y, (color * color.a + under * (1 - color.a)).WithAlpha(1));
            }
    }
    std::string ToPng() const { return _sheet.ToPng(); }

private:
    int _columns, _width, _height, _rows, _next = 0;
    Texture _sheet;
};

void Tell(const Shape& shape) {
    std::size_t triangles[4] = {}, colliders = 0;  // the nearer, the more
    std::string children;
    std::function<void(const ShapePart&)> count = [&](const ShapePart& part) {
        std::size_t level = 0;
        for (const Mesh* mesh = part.Near.get(); mesh; mesh = mesh->Simpler().get())
            triangles[level++] += mesh->Corners() / 3;
        colliders += part.Colliders.size();
        if (!part.Name.empty()) children += " " + part.Name;
        for (const ShapePart& child : part.Children) count(child);
    };
    count(shape.Body());
    const Vector3 size = shape.GetBounds().Size;
    std::printf("%s: %.2f x %.2f x %.2f m, %zu triangles, from afar %zu, %zu and %zu, %zu colliders%s\n",
                shape.Name().c_str(), size.x, size.y, size.z, triangles[0], triangles[1], triangles[2], triangles[3],
                colliders, children.empty() ? "" : (", children" + children).c_str());
}

void ShowShapes(const std::string& title, const std::vector<std::string>& names) {
    const bool alone = names.size() == 1;
    const int side = alone ? 560 : 360;
    Sheet sheet(alone ? 2 : 4, alone ? 2 : static_cast<int>(names.size()), side, side);
    for (const std::string& name : names) {
        const auto shape = Shape::Get(name);
        Tell(*shape);
        for (const float yaw : alone ? std::vector{-28.f, 140.f} : std::vector{-28.f}) {
            Photo photo{.Width = side,
                        .Height = side,
                        .Samples = 2,
                        .Turn = {},
                        .View = {14, yaw, 0},
                        .Margin = 0.1f,
                        .Ground = true,
                        .Buried = name.starts_with("Land/"),
                        .Threads = 8};
            const auto picture = Photograph(*shape, photo);
            sheet.Add([&](int x, int y) { return picture->Pixel(x, y); }, side, side);
        }
    }
    Save(title, ".png", sheet.ToPng());
}

void ShowSprites(const std::string& title, const std::vector<std::string>& names) {
    std::vector<std::shared_ptr<Texture>> pictures;
    int width = 0, height = 0;
    for (const std::string& name : names) {
        const auto picture = DrawSprite(name);  // the pages that the game draws from forget their colours
        if (!picture) continue;
        pictures.push_back(picture);
        width = std::max(width, picture->Width()), height = std::max(height, picture->Height());
    }
    if (pictures.empty()) return;
    Sheet sheet(std::max(1, 1600 / (width + 16)), static_cast<int>(pictures.size()), width + 16, height + 16);
    for (const auto& picture : pictures)
        sheet.Add([&](int x, int y) { return picture->Pixel(x, y); }, picture->Width(), picture->Height());
    Save(title, ".png", sheet.ToPng());
}

// Loudness below, tones above: low to high from 40 to 16,000 a second, brighter when louder.
std::string Tones(const std::vector<std::int16_t>& samples, int channels) {
    constexpr int width = 1000, height = 300, wave = 70, window = 2048;
    const int frames = static_cast<int>(samples.size()) / channels;
    Texture picture(width, height + wave, std::vector<Color32>(width * (height + wave), Color32(30, 26, 34)));
    auto at = [&](int i) {
        return i >= 0 && i < frames ? static_cast<float>(samples[static_cast<std::size_t>(i * channels)]) / 32768 : 0;
    };
    for (int x = 0; x < width; ++x) {
        const int from = static_cast<int>(static_cast<std::int64_t>(frames) * x / width),
                  to = static_cast<int>(static_cast<std::int64_t>(frames) * (x + 1) / width);
        float peak = 0;
        for (int i = from; i <= to; ++i) peak = std::max(peak, std::abs(at(i)));
        for (int y = 0; y < wave; ++y)
            if (std::abs(y - wave / 2) <= peak * wave / 2) picture.SetPixel(x, y, Color32(240, 180, 90));
        for (int y = 0; y < height; ++y) {
            const float pitch = 40 * std::pow(400.f, static_cast<float>(y) / height),
                        turn = 2 * Pi * pitch / AudioClip::Rate;
            const int length = std::min(window, static_cast<int>(AudioClip::Rate * 12 / pitch));
            float real = 0, imaginary = 0;
            for (int i = 0; i < length; i += pitch < 2000 ? 4 : 1) {  // low tones need few samples
                const float weight =
                    0.5f - 0.5f * std::cos(2 * Pi * static_cast<float>(i) / static_cast<float>(length));
                const float sample = at(from + i - length / 2) * weight;
                real += sample * std::cos(turn * static_cast<float>(i)),
                    imaginary += sample * std::sin(turn * static_cast<float>(i));
            }
            const float loud =
                std::sqrt(real * real + imaginary * imaginary) * (pitch < 2000 ? 4 : 1) / static_cast<float>(length);
            const float light = Clamp01(1.35f + std::log10(loud + 1e-6f) / 3);
            picture.SetPixel(x, wave + y,
                             {light * 1.2f, light * light, 0.25f * (1 - light) + light * light * light, 1});
        }
    }
    return picture.ToPng();
}

void ShowSounds(const std::vector<std::string>& names) {
    for (const std::string& name : names) {
        const auto clip = AudioClip::Load(name);
        std::string wav;
        auto number = [&](std::uint32_t value, int bytes) {
            wav.append(reinterpret_cast<const char*>(&value), static_cast<std::size_t>(bytes));
        };
        const std::uint32_t width = static_cast<std::uint32_t>(clip->Channels()) * 2;
        const std::uint32_t size = static_cast<std::uint32_t>(clip->Frames() * clip->Variants()) * width;
        wav += "RIFF", number(36 + size, 4), wav += "WAVEfmt ", number(16, 4), number(1, 2), number(width / 2, 2),
            number(AudioClip::Rate, 4);
        number(AudioClip::Rate * width, 4), number(width, 2), number(16, 2), wav += "data", number(size, 4);
        std::vector<std::vector<std::int16_t>> all;
        for (int variant = 0; variant < clip->Variants(); ++variant)
            all.push_back(clip->OnDisk() ? clip->Read(0, clip->Frames()) : clip->Samples(variant));
        for (const auto& samples : all)
            wav.append(reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof samples[0]);
        std::printf("%s: %.3f s\n", name.c_str(), clip->Length());
        Save(name, ".wav", wav);
        Save(name, "-tones.png", Tones(all[0], clip->Channels()));
    }
}

// As its text has it: the game's own components stay asleep, since nothing here could serve them.
void ShowTemplate(const std::string& name) {
    const std::filesystem::path path = "build/seen/" + name;
    std::filesystem::create_directories(path.parent_path());
    for (const int width : {1280, 960}) {
        Clock clock;
        World world(clock);
        world.Get<Window>().SetSize(width, 720);
        auto& camera = world.Make("Camera").Add<Camera>();
        camera.SetClears(Camera::Background::Color);
        camera.SetBackgroundColor({0.55f, 0.72f, 0.78f, 1});
        SceneObject& screen = world.Make("Screen");
        screen.Add<Canvas>();
        auto frame = [&] {
            clock.Advance(1.0 / 60);
            world.BeginFrame();
            world.Update();
            world.Animate();
            world.LateUpdate();
            world.EndFrame(false);
        };
        const auto shown = world.Get<Resources>().Get<Template>(name);
        if (!shown) return;
        SceneObject& copy = Instantiate(shown->Object(), {.Parent = &screen, .Active = false});
        for (Component* component : copy.GetAllBelow<Component>(Inactive::Include))
            if (!component->GetType().Name().starts_with("engine::")) component->Destroy();
        frame();
        copy.SetActive(true);
        for (int i = 0; i < 60; ++i) frame();
        const std::string file = path.string() + (width == 1280 ? "-wide.png" : "-narrow.png");
        if (world.Get<Graphics>().Screenshot(file)) std::cout << file << '\n';
    }
}

// False when there is no such text.
bool Show(const std::string& name) {
    if (name.starts_with("figures/")) return ShowFigure(name.substr(8), "build/seen/" + name + ".png"), true;
    if (name == "icons") {
        std::vector<std::string> all;
        for (const auto& folder : std::filesystem::directory_iterator("content/shapes"))
            for (const std::string& each : workshop::List("shapes", folder.path().filename().string()))
                all.push_back(each);
        std::sort(all.begin(), all.end());
        return ShowSprites(name, all), true;
    }
    const auto named = [&](const char* kind) {
        if (name.ends_with("/*")) return workshop::List(kind, name.substr(0, name.size() - 2));
        return workshop::Read(kind, name) ? std::vector{name} : std::vector<std::string>();
    };
    const auto sprites = named("sprites"), shapes = named("shapes"), sounds = named("sounds"),
               templates = named("templates");
    if (!sprites.empty()) ShowSprites(name, sprites);
    if (!shapes.empty()) ShowShapes(name, shapes);
    if (!sounds.empty()) ShowSounds(sounds);
    for (const std::string& each : templates) ShowTemplate(each);
    const bool found = !(sprites.empty() && shapes.empty() && sounds.empty() && templates.empty());
    if (!found) std::cout << name << ": nothing there\n";
    return found;
}

}  // namespace

int main(int count, char** arguments) {
    workshop::Use("content", "build/cache");
    int missing = count < 2;
    for (int i = 1; i < count; ++i) missing += !Show(arguments[i]);
    return missing ? 1 : 0;
}
