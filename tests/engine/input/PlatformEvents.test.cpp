/*
 * Checks what SDL events turn into: touches, pointer positions, the back key and the state of the
 * App. Desktop opens a window, binds an App into a container for the world, and offers small
 * methods that push one SDL event each. Its Frame runs the world once and returns the touches of
 * that frame as text, so a test reads as events in and a line of touches out. An event has no
 * effect before the next Frame.
 */
#include "engine/container/Container.h"
#include "engine/device/App.h"
#include "engine/input/Keys.h"
#include "engine/input/Touches.h"
#include "engine/render/Window.h"
#include "tests/support/TestWorld.h"

#include <SDL.h>
#include <gtest/gtest.h>

using namespace engine;

namespace {

// A window of 1280 x 720 to which the operating system speaks.
struct Desktop : TestWorld {
    Container Project;
    App Running;
    Touches& Felt = (*this)->Get<Touches>();

    Desktop() {
        // SDL has one event queue for the whole process, so whatever an earlier test left in it is
        // thrown away first.
        SDL_FlushEvents(SDL_FIRSTEVENT, SDL_LASTEVENT);
        (*this)->Get<Window>().Open();
        Project.Bind(Running);
        (*this)->SetContainers({&Project});
        // This is Desktop's own Frame, which reads Felt; that member is set before the
        // constructor's body runs.
        Frame();
    }
    // SDL measures fingers from 0 to 1 across the window with the origin at the top left, so x and
    // y are fractions here and not pixels.
    void Finger(Uint32 type, SDL_FingerID id, float x = 0, float y = 0) {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id, event.tfinger.x = x, event.tfinger.y = y;
        SDL_PushEvent(&event);
    }
    void Mouse(Uint32 type, int x, int y, Uint32 which = 0) {
        SDL_Event event{};
        event.type = type;
        // Motion and button events are different members of the SDL_Event union, so the position
        // must go into the one that fits the type.
        if (type == SDL_MOUSEMOTION)
            event.motion.x = x, event.motion.y = y, event.motion.which = which;
        else
            event.button.x = x, event.button.y = y, event.button.which = which, event.button.button = SDL_BUTTON_LEFT;
        SDL_PushEvent(&event);
    }
    void Key(Uint32 type, SDL_Scancode code, bool repeats = false) {
        SDL_Event event{};
        event.type = type;
        event.key.keysym.scancode = code, event.key.repeat = repeats;
        SDL_PushEvent(&event);
    }
    void Turn(SDL_WindowEventID what) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = static_cast<Uint8>(what);
        SDL_PushEvent(&event);
    }
    // Hides TestWorld's Frame. Each touch is written as number, phase and rounded position, for
    // example "0Began 320,540 ".
    std::string Frame() {  // and what is felt in it
        TestWorld::Frame();
        std::string felt;
        for (const Touch& touch : Felt.All())
            felt += std::to_string(touch.Id) + ToText(touch.Phase) + " " +
                    std::to_string(std::lround(touch.Position.x)) + "," +
                    std::to_string(std::lround(touch.Position.y)) + " ";
        return felt;
    }
};

}  // namespace

TEST(PlatformEvents, FingersAreNumberedAndMeasuredFromBelow) {
    Desktop desktop;
    desktop.Finger(SDL_FINGERDOWN, 7001, 0.25f, 0.25f);
    desktop.Finger(SDL_FINGERDOWN, 42, 0.5f, 1);
    // The system's numbers 7001 and 42 become 0 and 1. Heights are turned round: a quarter from
    // the top is 0.75 * 720 = 540 from below, and the lower edge is 0.
    EXPECT_EQ("0Began 320,540 1Began 640,0 ", desktop.Frame());
    desktop.Finger(SDL_FINGERMOTION, 42, 0.5f, 0.5f);
    desktop.Finger(SDL_FINGERUP, 7001, 0.5f, 0.25f);
    EXPECT_EQ("0Ended 640,540 1Moved 640,360 ", desktop.Frame()) << "it is lifted where the system says";
    // No position is given, so it is the top left corner, which is (0, 720) from below.
    desktop.Finger(SDL_FINGERDOWN, 7002);
    EXPECT_EQ("0Began 0,720 1Still 640,360 ", desktop.Frame()) << "a number that is free is given again";
}

TEST(PlatformEvents, AFingerLostWithTheWindowHoldsNothing) {
    Desktop desktop;
    desktop.Finger(SDL_FINGERDOWN, 1, 0.5f, 0.5f);
    desktop.Frame();
    desktop->Focus(false);  // its release is told to another window
    // A cancelled touch ends far outside the window, so it lies over no element.
    EXPECT_EQ("0Cancelled -10000,-10000 ", desktop.Frame());
    desktop.Finger(SDL_FINGERMOTION, 1, 0.75f, 0.5f);
    // The system still speaks of finger 1, but its touch is gone, and motion alone brings none
    // back. It takes a new press.
    EXPECT_EQ("", desktop.Frame());
    desktop.Finger(SDL_FINGERDOWN, 1, 0.5f, 0.5f);
    EXPECT_EQ("0Began 640,360 ", desktop.Frame());
    desktop.Finger(SDL_FINGERUP, 1, 0.5f, 0.5f);
    EXPECT_EQ("0Ended 640,360 ", desktop.Frame());
}

TEST(PlatformEvents, TheMousePointsAndPresses) {
    Desktop desktop;
    desktop.Mouse(SDL_MOUSEMOTION, 100, 20);
    EXPECT_EQ("", desktop.Frame());
    // Moving the mouse makes no touch but sets the pointer, with 720 - 20 = 700 from below.
    EXPECT_EQ((Vector2{100, 700}), desktop.Felt.PointerPosition());
    desktop.Mouse(SDL_MOUSEBUTTONDOWN, 100, 20);
    EXPECT_EQ("-1Began 100,700 ", desktop.Frame());
    desktop.Mouse(SDL_MOUSEBUTTONUP, 100, 20);
    EXPECT_EQ("-1Ended 100,700 ", desktop.Frame());
    // SDL marks mouse events that it makes up from a finger with this id. Taking them as well
    // would count one finger twice.
    desktop.Mouse(SDL_MOUSEMOTION, 5, 5, SDL_TOUCH_MOUSEID);
    desktop.Mouse(SDL_MOUSEBUTTONDOWN, 5, 5, SDL_TOUCH_MOUSEID);
    EXPECT_EQ("", desktop.Frame()) << "a finger that plays the mouse is felt as a finger alone";
}

TEST(PlatformEvents, EscapeIsTheBackKey) {
    Desktop desktop;
    auto& back = desktop->Get<BackKey>();
    desktop.Key(SDL_KEYDOWN, SDL_SCANCODE_ESCAPE);
    desktop.Key(SDL_KEYUP, SDL_SCANCODE_ESCAPE);
    desktop.Frame();
    // Press and release arrived within one frame, and the release is still seen.
    EXPECT_TRUE(back.Released());
    desktop.Key(SDL_KEYDOWN, SDL_SCANCODE_ESCAPE, true);
    desktop.Frame();
    EXPECT_FALSE(back.Held()) << "the keyboard's repeats are no press";
}

TEST(PlatformEvents, TheProgramHearsWhenItsWindowIsLeft) {
    Desktop desktop;
    App& app = desktop.Running;
    // Gives "focused", "paused", both or neither, so one comparison covers the two flags.
    auto after = [&](SDL_WindowEventID what) {
        desktop.Turn(what);
        desktop.Frame();
        return std::string(app.IsFocused() ? "focused" : "") + (app.IsPaused() ? "paused" : "");
    };
    EXPECT_EQ("paused", after(SDL_WINDOWEVENT_FOCUS_LOST)) << "while he looks elsewhere nothing happens to him";
    EXPECT_EQ("focused", after(SDL_WINDOWEVENT_FOCUS_GAINED));
    EXPECT_EQ("paused", after(SDL_WINDOWEVENT_MINIMIZED)) << "though some systems take the focus later";
    EXPECT_EQ("paused", after(SDL_WINDOWEVENT_FOCUS_LOST));
    // Being restored is not enough to go on; the program stays paused until the focus is back.
    EXPECT_EQ("paused", after(SDL_WINDOWEVENT_RESTORED));
    EXPECT_EQ("focused", after(SDL_WINDOWEVENT_FOCUS_GAINED));
    SDL_Event quit{};
    quit.type = SDL_QUIT;
    SDL_PushEvent(&quit);
    desktop.Frame();
    EXPECT_TRUE(app.QuitAsked());
}
