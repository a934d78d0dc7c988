/*
 * Empties SDL's event queue into the engine: Take sorts the events, and what they tell of fingers,
 * mouse, keys and window ends up in Touches, Keys, BackKey or App, with places turned into pixels,
 * y up. After the queue, Poll brings SDL's text input and relative mouse mode in line with what
 * Keys wants, so a change of mode doesn't touch events already taken. Wait does the same for the
 * loop while no frame runs, and has the picture shown again if the window was bared.
 */
#include "engine/input/PlatformEvents.h"

#include "engine/container/Container.h"
#include "engine/device/App.h"
#include "engine/input/Keys.h"
#include "engine/input/Touches.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"
#include "engine/time/Clock.h"

#include <SDL.h>

#include <cctype>

namespace engine {

void PlatformEvents::Poll() {
    SDL_Window* window = GetWorld().Get<Window>().Handle();
    if (!window) return;
    for (SDL_Event event; SDL_PollEvent(&event);) Take(event);
    // Read when the queue is empty, so several layout changes in one round cost one reading.
    if (!std::exchange(_knowsLayout, true)) ReadLayout();

    const auto& keys = GetWorld().Get<Keys>();
    // Without focus the mouse is given back, even if Keys still has a pad for it.
    const bool writes = keys.Writer(), captured = keys.MouseCaptured() && _focused;
    if (std::exchange(_writes, writes) != writes) writes ? SDL_StartTextInput() : SDL_StopTextInput();
    if (std::exchange(_captured, captured) == captured) return;
    SDL_SetRelativeMouseMode(captured ? SDL_TRUE : SDL_FALSE);
    if (captured) return GetWorld().Get<Touches>().Hover({});
    if (GetWorld().Get<Touches>().HasMouse()) return;
    SDL_PumpEvents();  // a finger freed it, and that the system puts it back is no move of the player's
    SDL_FlushEvent(SDL_MOUSEMOTION);
}

// Blocks for the first event, 0.25 seconds being 250 milliseconds, and leaves the others to Poll,
// which also runs after a timeout.
void PlatformEvents::Wait(double seconds) {
    SDL_Event event;
    if (SDL_WaitEventTimeout(&event, static_cast<int>(seconds * 1000))) Take(event);
    Poll();
    if (std::exchange(_bared, false)) GetWorld().Get<Graphics>().ShowAgain();
}

// In a window of 800 by 600 points and 1600 by 1200 pixels, the point (100, 100) becomes (200,
// 1000).
Vector2 PlatformEvents::ToPixel(float x, float y) const {
    const auto& window = GetWorld().Get<Window>();
    int width = 1, height = 1;
    SDL_GetWindowSize(window.Handle(), &width, &height);
    const Vector2 pixels = window.Size();
    return {x * pixels.x / static_cast<float>(width), pixels.y - y * pixels.y / static_cast<float>(height)};
}

// Turns SDL's ids into small numbers that stay the same while a finger is down; -1 marks a free
// place. From {77, 88}, lifting 77 leaves {-1, 88}, and a new 99 gets number 0. Removing a place
// instead would shift the numbers of the fingers after it.
int PlatformEvents::FingerOf(std::int64_t id) {
    auto found = std::find(_fingers.begin(), _fingers.end(), id);
    if (found == _fingers.end()) {
        found = std::find(_fingers.begin(), _fingers.end(), -1);
        if (found == _fingers.end()) found = _fingers.insert(found, id);
        *found = id;
    }
    return static_cast<int>(found - _fingers.begin());
}

void PlatformEvents::Take(const SDL_Event& event) {
    auto& keys = GetWorld().Get<Keys>();
    switch (event.type) {
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            return TakeFinger(event);
        case SDL_MOUSEMOTION:
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            return TakeMouse(event);
        case SDL_MOUSEWHEEL:
            return GetWorld().Get<Touches>().Scroll({event.wheel.preciseX, event.wheel.preciseY});
        case SDL_KEYDOWN:
        case SDL_KEYUP: {
            const bool down = event.type == SDL_KEYDOWN;
            const SDL_Scancode code = event.key.keysym.scancode;
            // These two go to BackKey alone, so no row of the key table can use them.
            if (code == SDL_SCANCODE_ESCAPE || code == SDL_SCANCODE_AC_BACK) {
                auto& back = GetWorld().Get<BackKey>();
                if (event.key.repeat) return;
                return down ? back.Press() : back.Release();
            }
            // Repeats pass through here: Keys::Press drops them itself, unless a text field is the
            // writer, which gets them all.
            const char* name = SDL_GetScancodeName(code);  // by place on the keyboard, not by letter
            return down ? keys.Press(name) : keys.Release(name);
        }
        case SDL_KEYMAPCHANGED:
            _knowsLayout = false;
            return;
        case SDL_TEXTINPUT:
            return keys.Type(event.text.text);
        case SDL_QUIT:
            if (App* app = FindApp()) app->Quit();
            return;
        case SDL_WINDOWEVENT:
            return TakeWindow(event);
        default:
            return;
    }
}

void PlatformEvents::ReadLayout() {
    for (char key = 'A'; key <= 'Z'; ++key) {
        // On a French keyboard the place of Q gives 'a', which becomes 'A'. A Cyrillic letter lies
        // beyond '~', so the key keeps its own name. The range also holds toupper to values that
        // it accepts.
        const SDL_Keycode print = SDL_GetKeyFromScancode(static_cast<SDL_Scancode>(SDL_SCANCODE_A + key - 'A'));
        const bool isLatin = print > ' ' && print <= '~';  // other keyboards have our letters beside their own
        GetWorld().Get<Keys>().SetPrint(key, isLatin ? static_cast<char>(std::toupper(print)) : key);
    }
}

void PlatformEvents::TakeFinger(const SDL_Event& event) {
    auto& touches = GetWorld().Get<Touches>();
    const Vector2 size = GetWorld().Get<Window>().Size();
    const Vector2 at{event.tfinger.x * size.x, (1 - event.tfinger.y) * size.y};
    const int finger = FingerOf(event.tfinger.fingerId);
    if (event.type == SDL_FINGERDOWN) return touches.LeaveMouse(), touches.Press(finger, at);
    // Touches::Release lifts a finger where it was last told to be, so the final place has to be
    // told first.
    touches.Move(finger, at);
    if (event.type == SDL_FINGERMOTION) return;
    touches.Release(finger);
    _fingers[static_cast<std::size_t>(finger)] = -1;
}

void PlatformEvents::TakeMouse(const SDL_Event& event) {
    auto& touches = GetWorld().Get<Touches>();
    auto& keys = GetWorld().Get<Keys>();
    if (event.type == SDL_MOUSEMOTION) {
        // SDL also makes mouse events out of touches. TakeFinger gets the touches themselves, and
        // they would count twice.
        if (event.motion.which == SDL_TOUCH_MOUSEID) return;
        if (_captured)
            return keys.MoveMouse({static_cast<float>(event.motion.xrel), static_cast<float>(-event.motion.yrel)});
        const Vector2 at = ToPixel(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y));
        touches.Hover(at);
        if (event.motion.state & SDL_BUTTON_LMASK) touches.Move(Touches::Mouse, at);
        return;
    }
    if (event.button.which == SDL_TOUCH_MOUSEID) return;
    const bool down = event.type == SDL_MOUSEBUTTONDOWN;
    // The release goes where the press went, though the mouse was captured or freed meanwhile.
    const bool touch = down ? !_captured : touches.IsPressed(Touches::Mouse);
    if (event.button.button == SDL_BUTTON_LEFT) {
        const double now = GetWorld().GetClock().Real();
        if (touch) {
            const Vector2 at = ToPixel(static_cast<float>(event.button.x), static_cast<float>(event.button.y));
            if (down) _clickedAt = now;
            return down ? touches.Press(Touches::Mouse, at) : touches.Release(Touches::Mouse);
        }
        // If a free click at 3.0 leads to the capture of the mouse, a second one at 3.2 is
        // dropped, while one at 3.5 is a key again. The release of the dropped click reaches Keys,
        // which ignores a key that isn't down.
        constexpr double doubleClick = 0.5;  // seconds; its second half isn't meant for what the first has uncovered
        if (down && now < _clickedAt + doubleClick) return;
    }
    // The side buttons count as the middle one, too.
    const char* name = event.button.button == SDL_BUTTON_LEFT    ? "Mouse Left"
                       : event.button.button == SDL_BUTTON_RIGHT ? "Mouse Right"
                                                                 : "Mouse Middle";
    down ? keys.Press(name) : keys.Release(name);
}

void PlatformEvents::TakeWindow(const SDL_Event& event) {
    switch (event.window.event) {
        case SDL_WINDOWEVENT_LEAVE:
            return GetWorld().Get<Touches>().Hover({});
        case SDL_WINDOWEVENT_EXPOSED:  // another window lay there, or it has got another size
            _bared = true;
            return;
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            _focused = true;
            break;
        case SDL_WINDOWEVENT_FOCUS_LOST:
            _focused = false;
            break;
        case SDL_WINDOWEVENT_MINIMIZED:
            _folded = true;
            break;
        case SDL_WINDOWEVENT_RESTORED:
            _folded = false;
            break;
        default:
            return;
    }
    // A window that is restored but has no focus yet is still away. App is told at each of the
    // four events above, even if nothing has changed for it.
    const bool isAway = _folded || !_focused;  // as on a phone: nothing happens to him while he looks elsewhere
    if (App* app = FindApp()) app->Notice(!isAway, isAway);
}

App* PlatformEvents::FindApp() const {
    Container* container = GetWorld().GetContainer();
    return container ? container->TryResolve<App>() : nullptr;
}

}  // namespace engine

SYSTEM(engine::PlatformEvents)
