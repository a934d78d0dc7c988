#pragma once
#include "engine/scene/World.h"

namespace engine {

class TextInput;

ENUM(KeyAction, Tap, Hold, Drag, Look, FreeMouse)

// What a key's finger does on an element of the interface, named by its path: "Controls/Stick".
struct KeyRow {
    std::string Key;  // "W", "Space", "Left Shift", "Mouse Right"
    KeyAction Does = KeyAction::Tap;
    std::string On;
    Vector2 By;  // how far it drags, in canvas units; keys on one element add up
    FIELDS(Key, Does, On, By)
};

// Keys act through touches, so the game knows only fingers. The text table is content/tables/Keys.json.
// With a Look row for the mouse it is captured, and drags that element wherever nothing covers it.
class Keys final : public System {
public:
    explicit Keys(World& world);
    ~Keys() override;

    void SetTable(std::vector<KeyRow> table);

    // What the keyboard tells, or a test.
    void Press(std::string_view key);
    void Release(std::string_view key);
    void Type(std::string_view text);
    void MoveMouse(Vector2 pixels);  // while it is captured
    bool MouseCaptured() const;

    // Writing keeps keys from their elements, and brings up a phone's keyboard.
    void SetWriter(TextInput* input);

private:
    void BeginFrame() override;
    int Order() const override { return -200; }
    struct State;
    std::unique_ptr<State> _state;
};

// A phone's back key; Escape on a keyboard.
class BackKey final : public System {
public:
    explicit BackKey(World& world) : System(world) {}

    bool Held() const { return _held; }                      // in every frame
    bool Released() const { return _released; }              // in the frame of the release alone
    bool Take() { return std::exchange(_released, false); }  // Released is false for all who ask later in this frame

    void Press() { _down = true; }
    void Release() { _up = true; }

private:
    void BeginFrame() override;
    int Order() const override { return -200; }
    bool _down = false, _up = false, _held = false, _released = false;
};

}  // namespace engine
