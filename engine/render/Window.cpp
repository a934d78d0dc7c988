/*
 * Keeps the size of what is drawn on and tells listeners when it changes. Before Open(), and
 * offscreen, the size is the one last set; with a real window SDL is asked each time. BeginFrame()
 * compares it with the last known size, so a change shows up at the next frame, whoever caused it.
 */
#include "engine/render/Window.h"

#include "engine/render/Gl.h"

#include <SDL.h>

#include <algorithm>

namespace engine {

Window::Window(World& world) : System(world) {}

void Window::Open() {
    if (_handle) return;
    const gl::Screen& screen = gl::Open(_width, _height);
    _handle = screen.Handle;
    _offscreen = screen.Offscreen;
    SetSize(_width, _height);  // an earlier world may have left another
}

void Window::SetTitle(const std::string& title) {
    if (_handle) SDL_SetWindowTitle(_handle, title.c_str());
}

int Window::Width() const {
    if (!_handle || _offscreen) return _width;
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(_handle, &width, &height);
    return std::max(width, 1);  // none while it is folded
}

int Window::Height() const {
    if (!_handle || _offscreen) return _height;
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(_handle, &width, &height);
    return std::max(height, 1);
}

float Window::ShareOfScreen() const {
    SDL_DisplayMode screen{};
    if (!_handle || _offscreen || SDL_GetDesktopDisplayMode(SDL_GetWindowDisplayIndex(_handle), &screen) != 0) return 1;
    // A window of 960 by 540 on a screen of 1920 by 1080 gives 0.25.
    return std::min(1.f, Size().x * Size().y / static_cast<float>(screen.w * screen.h));
}

void Window::SetSize(int width, int height) {
    _width = std::max(width, 1), _height = std::max(height, 1);
    if (_handle && !_offscreen) SDL_SetWindowSize(_handle, _width, _height);
}

void Window::SetWaitsForScreen(bool waits) {
    if (!_handle || waits == _waits) return;
    _waits = waits;
    SDL_GL_SetSwapInterval(waits);
}

void Window::BeginFrame() {
    const int width = Width(), height = Height();
    if (width == _knownWidth && height == _knownHeight) return;
    // Stored before firing, so another size set by a listener is noticed in the next frame.
    _knownWidth = width, _knownHeight = height;
    Resized.Fire();
}

}  // namespace engine
