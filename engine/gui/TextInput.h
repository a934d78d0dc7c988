#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

namespace engine {

class Text;

// A line that the player writes, shown by a Text.
class TextInput final : public Component, public IPointerDown {
public:
    const std::string& GetText() const { return _text; }
    void SetText(std::string text);
    int Limit() const { return _limit; }  // in characters; 0: none
    void SetLimit(int characters);
    Signal<std::string> Changed;
    Signal<std::string> Ended;  // when the focus goes, before the press that took it
    void Focus();               // brings up the phone's keyboard
    void Leave();
    bool Focused() const { return _focused; }

    void OnPointerDown(PointerEvent& event) override;
    void Describe(Fields& fields);  // "Text", "Limit", "Shown": the Text, "Hint": active while empty

private:
    friend class Keys;
    void OnDisable() override;
    void Write(std::string_view typed);
    void Key(std::string_view name);
    Ref<Text> _shown;
    Ref<SceneObject> _hint;
    std::string _text;
    int _limit = 0;
    bool _focused = false, _telling = false;
};

}  // namespace engine
