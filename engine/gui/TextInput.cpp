/*
 * Holds a line of writing, takes key presses while it is the writer of Keys, and mirrors its state
 * into a Text and a hint. Every change of the text goes through SetText, which cuts, shows and
 * then tells the listeners.
 */
#include "engine/gui/TextInput.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/time/Clock.h"

#include <cmath>

namespace engine {

void TextInput::SetText(std::string text) {
    if (_limit > 0) text = Excerpt(text, 0, _limit);
    if (text == _text) return;
    _text = std::move(text);
    Show();
    // A listener may call SetText itself: the text changes and is shown, but Changed does not fire
    // again.
    if (std::exchange(_telling, true)) return;
    Changed.Fire(_text);
    _telling = false;
}

void TextInput::SetLimit(int characters) {
    _limit = characters;
    SetText(_text);
}

bool TextInput::Focused() const { return GetWorld().Get<Keys>().Writer() == this; }

void TextInput::Focus() {
    if (Focused() || !Running()) return;
    auto& keys = GetWorld().Get<Keys>();
    if (TextInput* other = keys.Writer()) other->Leave();
    keys.SetWriter(this);
    Show();
}

void TextInput::Leave() {
    if (!Focused()) return;
    // Cleared before Ended fires, so listeners find the field without focus and a second Leave
    // does nothing.
    GetWorld().Get<Keys>().SetWriter(nullptr);
    Show();
    Ended.Fire(_text);
}

void TextInput::Press(std::string_view key) {
    if (key == "Backspace" && !_text.empty()) SetText(Excerpt(_text, 0, Characters(_text) - 1));
    if (key == "Return" || key == "Keypad Enter") Leave(), Entered.Fire();
}

void TextInput::Update() {
    const bool caret = Focused() && std::fmod(GetWorld().GetClock().Real(), 1.0) < 0.6;
    // The caret is on for 0.6 of each second, and the text is set again only when it turns.
    if (std::exchange(_caret, caret) != caret) Show();
}

void TextInput::Show() {
    if (_hint) _hint->SetActive(_text.empty() && !Focused());
    if (!_shown) return;
    // What a player writes is never a tag. A caret that blinks keeps its room.
    _shown->SetText(Replace(_text, "<", "<\u200B") + (Focused() ? "|" : ""));
    // With "abc|" the count is 4, so 3 are shown while the caret is off. The text must be set
    // first, as the count is taken from it.
    _shown->SetShownCharacters(Focused() && !_caret ? _shown->CharacterCount() - 1 : -1);
}

void TextInput::Describe(Fields& fields) {
    fields.Field("Text", _text);
    fields.Field("Limit", _limit);
    fields.Field("Shown", _shown);
    fields.Field("Hint", _hint);
}

}  // namespace engine

COMPONENT(engine::TextInput)
