// Shows what a text looks or sounds like: each name becomes build/seen/NAME.png or .wav.
//
//     ./build/look Tools/BigAxe Frames/Panel      shapes and sprites; a folder, "Tools/*", becomes one sheet
//     ./build/look icons                          the sprites of all shapes on one sheet

#include "engine/shapes/Photograph.h"
#include "engine/shapes/Sprites.h"
#include "engine/shapes/Workshop.h"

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
                                      Color32(236, 222, 194))) {}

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
    std::size_t near = 0, far = 0, colliders = 0;
    std::string children;
    std::function<void(const ShapePart&)> count = [&](const ShapePart& part) {
        if (part.Near) near += part.Near->Data().Indices.size() / 3, far += part.Far->Data().Indices.size() / 3;
        colliders += part.Colliders.size();
        if (!part.Name.empty()) children += " " + part.Name;
        for (const ShapePart& child : part.Children) count(child);
    };
    count(shape.Body());
    const Vector3 size = shape.GetBounds().Size;
    std::printf("%s: %.2f x %.2f x %.2f m, %zu triangles, %zu from afar, %zu colliders%s\n", shape.Name().c_str(),
                size.x, size.y, size.z, near, far, colliders,
                children.empty() ? "" : (", children" + children).c_str());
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
                        .Threads = 8};
            const auto picture = Photograph(*shape, photo);
            sheet.Add([&](int x, int y) { return picture->Pixel(x, y); }, side, side);
        }
    }
    Save(title, ".png", sheet.ToPng());
}

void ShowSprites(const std::string& title, const std::vector<std::string>& names) {
    std::vector<std::shared_ptr<Sprite>> sprites;
    float width = 0, height = 0;
    for (const std::string& name : names) {
        const auto sprite = LoadSprite(name);
        if (!sprite) continue;
        sprites.push_back(sprite);
        width = std::max(width, sprite->Area.width * sprite->Density),
        height = std::max(height, sprite->Area.height * sprite->Density);
    }
    if (sprites.empty()) return;
    Sheet sheet(std::max(1, static_cast<int>(1600 / (width + 16))), static_cast<int>(sprites.size()),
                static_cast<int>(width) + 16, static_cast<int>(height) + 16);
    for (const auto& sprite : sprites) {
        const Rect area = sprite->Area;
        const int left = static_cast<int>(area.x * sprite->Density + 0.5f),
                  low = static_cast<int>(area.y * sprite->Density + 0.5f);
        sheet.Add([&](int x, int y) { return sprite->Texture->Pixel(left + x, low + y); },
                  static_cast<int>(area.width * sprite->Density + 0.5f),
                  static_cast<int>(area.height * sprite->Density + 0.5f));
    }
    Save(title, ".png", sheet.ToPng());
}

void Show(const std::string& name) {
    if (name == "icons") {
        std::vector<std::string> all;
        for (const auto& folder : std::filesystem::directory_iterator("content/shapes"))
            for (const std::string& each : workshop::List(folder.path().filename().string())) all.push_back(each);
        std::sort(all.begin(), all.end());
        return ShowSprites(name, all);
    }
    std::vector<std::string> names{name};
    if (name.ends_with("/*")) names = workshop::List(name.substr(0, name.size() - 2));
    if (names.empty()) return void(std::cout << name << ": nothing there\n");
    if (workshop::Read("sprites", names[0]))
        ShowSprites(name, names);
    else if (workshop::Read("shapes", names[0]))
        ShowShapes(name, names);
    else
        std::cout << name << ": nothing there\n";
}

}  // namespace

int main(int count, char** arguments) {
    for (int i = 1; i < count; ++i) Show(arguments[i]);
    return count < 2;
}
