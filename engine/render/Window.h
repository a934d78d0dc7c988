#pragma once
// What the game draws on: a window, or a picture in memory where there is no display. The program opens it, or the
// first picture that is drawn; until then only its size counts, so that layouts can be tested without one.

#include "engine/scene/World.h"

#include <string>

struct SDL_Window;

namespace engine {

class Window final : public System {
public:
    explicit Window(World& world);

    void Open();
    void SetTitle(const std::string& title);        // once it is open
    SDL_Window* Handle() const { return _handle; }  // for the platform's events; none until opened

    // Whole pixels, as they are at this moment. Points on the window are pixels from its lower left corner.
    int Width() const;
    int Height() const;
    Vector2 Size() const { return {static_cast<float>(Width()), static_cast<float>(Height())}; }
    float ShareOfScreen() const;  // so much of it the window covers; 1 without a screen
    void SetSize(int width, int height);
    void SetWaitsForScreen(bool waits);  // before it shows a frame
    Signal<> Resized;                    // at the start of the next frame

private:
    void BeginFrame() override;
    int Order() const override { return -1000; }
    SDL_Window* _handle = nullptr;
    bool _offscreen = false, _waits = true;
    int _width = 1280, _height = 720, _knownWidth = 1280, _knownHeight = 720;
};

}  // namespace engine
