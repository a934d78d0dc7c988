#pragma once
#include "engine/scene/World.h"

namespace engine {

class TextInput;

// Tap and Hold press the element, TapSeen taps only what he has had time to see, Drag pulls it as long as the key is
// down, DragFurther stretches that pull, Look lets the captured mouse drag it, and FreeMouse gives the mouse back while
// it is held. Dismiss taps like TapSeen what came up before he pressed, and then goes on to what he meant. IsDone:
// while it is there, all is as the key wants it, and the press doesn't wait for a better time.
ENUM(KeyAction, Tap, Hold, TapSeen, Dismiss, Drag, DragFurther, Look, FreeMouse, IsDone)

// What a key's finger does on an element of the interface, named by its path: "Controls/Stick".
struct KeyRow {
    std::string Key;  // "W", "Space", "Left Shift", "Mouse Right"; "Mouse" for Look
    KeyAction Does = KeyAction::Tap;
    std::string On;
    Vector2 By;  // how far it drags, in canvas units, where keys on one element add up; or how many times as far
    FIELDS(Key, Does, On, By)
};

// Keys act through touches, so the game knows only fingers. The text table is content/tables/Keys.json.
class Keys final : public System {
public:
    explicit Keys(World& world) : System(world) {}

    void SetTable(std::vector<KeyRow> table);

    // What the keyboard tells, or a test.
    void Press(std::string_view key);
    void Release(std::string_view key);
    void Type(std::string_view text);
    void MoveMouse(Vector2 pixels);  // while it is captured
    bool MouseCaptured() const { return _pad; }
    std::string KeyOf(const SceneObject& element);  // that presses it, or a part of it; empty without one

    // Keys have the names of an American keyboard. His may have another letter in that place: "A" for "Q" in France.
    void SetPrint(char key, char print) { _prints[static_cast<std::size_t>(key - 'A')] = print; }
    std::string AsPrinted(std::string key) const;
    std::string TextAsPrinted(std::string text) const;  // its keys stand in brackets: "Craft a floor (Q)"

    // While the player writes, keys don't reach their elements.
    void SetWriter(TextInput* input);
    TextInput* Writer() const { return _writer.Get(); }
    void LeaveWriter(const SceneObject* pressed);  // unless the press was on it

private:
    void BeginFrame() override;
    int Order() const override { return -400; }
    struct Row : KeyRow {
        Ref<SceneObject> element;
        unsigned searched = 0;  // the interface's changes at that time
    };
    struct Pull {
        std::string on;
        int finger;
        Vector2 from;
    };
    static bool Presses(const KeyRow& row) { return row.Does <= KeyAction::Dismiss; }
    SceneObject* ElementOf(Row& row);
    SceneObject* Reach(Row& row);  // its element, unless a window covers it
    bool IsDown(const std::string& key) const;
    struct Pressed {
        std::string key;
        double at = -1;
        bool tappedSeen = false, held = false, done = false;
    };
    bool Answer(Pressed& press, bool isSeen);  // false: what it means can't be reached now
    void Follow();
    void Capture();

    std::vector<Row> _table;
    bool _read = false;
    const void* _pad = nullptr;  // that the captured mouse drags
    std::vector<std::string> _down;
    std::vector<Pull> _pulls;     // elements that held keys drag
    Pressed _last;                // no second half of a double press
    std::vector<Pressed> _early;  // those that still wait for their element, the oldest first
    Ref<TextInput> _writer;
    Vector2 _lookFrom;
    std::string _prints = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
};

// A phone's back key; Escape on a keyboard.
class BackKey final : public System {
public:
    explicit BackKey(World& world) : System(world) {}

    bool Held() const { return _held; }                      // in every frame
    bool Released() const { return _released; }              // in the frame of the release alone
    bool Take() { return std::exchange(_released, false); }  // then it is false for all who ask later in this frame
    bool IsSecondHalf() const { return _isSecondHalf; }      // the latest release, of a double press

    void Press() { _down = true; }
    void Release() { _up = true; }

private:
    void BeginFrame() override;
    int Order() const override { return -400; }
    bool _down = false, _up = false, _held = false, _released = false, _isSecondHalf = false;
    double _releasedAt = -1;
};

}  // namespace engine
