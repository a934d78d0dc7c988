#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

namespace engine {

class Text;

// A line that the player writes.
class TextInput final : public Component, public IPointerClick {
public:
    const std::string& GetText() const { return _text; }
    void SetText(std::string text);       // cut to the limit
    int Limit() const { return _limit; }  // in characters; 0: none
    void SetLimit(int characters);
    Signal<std::string> Changed;  // once for each real change, by hand or by code; not for one made in its own listener
    Signal<std::string> Ended;    // when the focus goes, before the press that took it
    Signal<> Entered;             // by the key of that name, after Ended
    void Focus();                 // brings up the phone's keyboard
    void Leave();
    bool Focused() const;

    void OnPointerClick(PointerEvent&) override { Focus(); }
    void Describe(
        Fields& fields);  // "Text", "Limit", "Shown": its Text, "Hint": an object that is active while it is empty

    // What the keyboard tells.
    void Press(std::string_view key);
    void Type(std::string_view text) { SetText(_text + std::string(text)); }

private:
    void Awake() override { Show(); }
    void Update() override;
    void OnDisable() override { Leave(); }
    void Show();
    Ref<Text> _shown;
    Ref<SceneObject> _hint;
    std::string _text;
    int _limit = 0;
    bool _telling = false, _caret = false;
};

}  // namespace engine
