/*
 * Turns named keys into fingers on interface elements, following the rows of a table. Press and
 * Release keep the list of held keys; Press lets Answer tap or hold what the rows name, and a
 * press that nothing answers waits in _early. BeginFrame tries those again, then Follow drags with
 * the held keys and Capture picks what the captured mouse drags. While a TextInput is the writer,
 * presses and text go to it instead. BackKey works apart from all this and gathers its press and
 * release into one state per frame.
 */
#include "engine/input/Keys.h"

#include "engine/container/Container.h"
#include "engine/gui/Interface.h"
#include "engine/gui/TextInput.h"
#include "engine/input/Touches.h"
#include "engine/scene/Resources.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

constexpr int FirstFinger = 1000;  // of keys: a row's finger is this and its place in the table
constexpr int LookFinger = 999;
constexpr double Twice = 0.3;  // seconds at most between the halves of a double press
constexpr double Again = 0.5;  // so long a key that is held for what he does may be pressed once more for the same

void Keys::SetTable(std::vector<KeyRow> table) {
    _table.clear();
    for (KeyRow& row : table) _table.push_back({std::move(row), nullptr});
    // BeginFrame won't load the file over a table that was given before the first frame.
    _read = true;
}

// "Controls/Stick" looks for "Controls" in the world, then for its child "Stick"; without a slash
// the path names the object itself. A search that found nothing active isn't repeated until
// Changes() gives another number.
SceneObject* Keys::ElementOf(Row& row) {
    if (row.element && row.element->ActiveInScene()) return row.element.Get();
    const unsigned now = GetWorld().Get<Interface>().Changes();
    if (std::exchange(row.searched, now) == now) return nullptr;
    const auto slash = row.On.find('/');
    SceneObject* top = GetWorld().Find(std::string_view(row.On).substr(0, slash));
    row.element = top && slash != row.On.npos ? top->Child(std::string_view(row.On).substr(slash + 1)) : top;
    return row.element && row.element->ActiveInScene() ? row.element.Get() : nullptr;
}

// Asks the interface what lies at the element's place. A part of the element or something that
// contains it still counts as the element; anything else there covers it, and so does an empty
// hit.
SceneObject* Keys::Reach(Row& row) {
    SceneObject* element = ElementOf(row);
    if (!element) return nullptr;
    const Vector2 place = Finger::PlaceOf(*element);
    const SceneObject* hit = GetWorld().Get<Interface>().Hit(place);
    if (const auto* cover = hit ? hit->Get<IHandsOn>() : nullptr) hit = cover->Below(place);
    auto isWithin = [](const SceneObject* object, const SceneObject* other) {
        while (object && object != other) object = object->Parent();
        return object != nullptr;
    };
    return hit && (isWithin(hit, element) || isWithin(element, hit)) ? element : nullptr;
}

// Goes by ElementOf and not Reach, so a key is told even while a window covers its element.
std::string Keys::KeyOf(const SceneObject& element) {
    for (Row& row : _table) {
        if (!Presses(row)) continue;
        for (const SceneObject* part = ElementOf(row); part; part = part->Parent())
            if (part == &element) return row.Key;
    }
    return "";
}

std::string Keys::AsPrinted(std::string key) const {
    return key.size() == 1 && key[0] >= 'A' && key[0] <= 'Z' ? _prints.substr(key[0] - 'A', 1) : key;
}
// Changes brackets that hold nothing but capitals: with "A" printed on the "Q" key, "(Q)" becomes
// "(A)", while "(Space)" stays. One letter replaces one, so `close` remains right during the loop.
std::string Keys::TextAsPrinted(std::string text) const {
    for (std::size_t open = text.find('('); open != text.npos; open = text.find('(', open + 1)) {
        const std::size_t close = text.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ", open + 1);
        if (close == text.npos || text[close] != ')') continue;
        for (std::size_t i = open + 1; i < close; ++i) text.replace(i, 1, AsPrinted(text.substr(i, 1)));
    }
    return text;
}

bool Keys::IsDown(const std::string& key) const { return std::find(_down.begin(), _down.end(), key) != _down.end(); }

void Keys::Press(std::string_view key) {
    if (TextInput* writer = Writer()) return writer->Press(key);
    if (IsDown(std::string(key))) return;  // the keyboard repeats itself
    Pressed now{_down.emplace_back(key), GetWorld().GetClock().Real()};
    // After a press at 10.0, one at 10.2 is a second half. It isn't stored in _last, so a third is
    // measured from 10.0 again.
    const bool isSecondHalf = now.key == _last.key && now.at < _last.at + Twice;
    if (isSecondHalf && _last.tappedSeen) return;  // it would open again what the first half has closed
    if (!isSecondHalf) GetWorld().Get<Touches>().WakeSpots();
    std::erase_if(_early, [&](const Pressed& each) { return each.key == now.key; });  // it is the same wish
    // After a Hold at 10.0, a press at 10.4 is no second half and yet not seen: TapSeen and
    // Dismiss rows pass it over until 10.5.
    const bool isSeen = now.key != _last.key || now.at >= _last.at + (_last.held ? Again : Twice);
    const bool isAnswered = Answer(now, isSeen);
    if (isSecondHalf) return;
    if (!isAnswered)
        _early.push_back(now);
    else if (isSeen || now.done)
        _last = now;
}

// The order of the table decides: a Dismiss or TapSeen is skipped after a row that has already
// pressed something, while a Tap after a Dismiss still happens. A reachable row that presses
// nothing, such as Drag or a TapSeen not yet seen, returns true as well, so the press doesn't
// wait.
bool Keys::Answer(Pressed& press, bool isSeen) {
    bool isThere = false, isDone = false;  // who takes what is in there closes nothing with the same press
    for (std::size_t i = 0; i < _table.size(); ++i) {
        Row& row = _table[i];
        const SceneObject* element = row.Key == press.key ? Reach(row) : nullptr;
        if (!element) continue;
        const bool isAside = row.Does == KeyAction::Dismiss, mustBeSeen = isAside || row.Does == KeyAction::TapSeen;
        isThere |= !isAside;
        if (!Presses(row) || (mustBeSeen && (!isSeen || isDone))) continue;
        isDone = press.done = true;
        press.tappedSeen |= row.Does == KeyAction::TapSeen;
        press.held |= row.Does == KeyAction::Hold;
        Finger finger(GetWorld(), FirstFinger + static_cast<int>(i));
        finger.Down(*element);
        // A late answer may come after the key went up. Its Release has passed then, and the
        // finger must be lifted here.
        if (row.Does != KeyAction::Hold || !IsDown(press.key)) finger.Up();
    }
    return isThere;
}

// A key pressed while a writer had the keyboard isn't in _down, so its release ends at once. The
// row must still have the place in the table that it had at the press, for the finger's number
// comes from it.
void Keys::Release(std::string_view key) {
    if (!std::erase(_down, key)) return;
    for (std::size_t i = 0; i < _table.size(); ++i)
        if (_table[i].Key == key && _table[i].Does == KeyAction::Hold)
            Finger(GetWorld(), FirstFinger + static_cast<int>(i)).Up();
}

void Keys::Type(std::string_view text) {
    if (TextInput* writer = Writer()) writer->Type(text);
}

void Keys::SetWriter(TextInput* input) {
    // Otherwise the fingers of held keys would stay down while he writes. Release gets a copy,
    // since it erases the very string that the view would point into.
    if (input)
        while (!_down.empty()) Release(std::string(_down.back()));
    _early.clear();
    _writer = input;
}

void Keys::LeaveWriter(const SceneObject* pressed) {
    TextInput* writer = Writer();
    for (const SceneObject* object = pressed; writer && object; object = object->Parent())
        if (object == &writer->Object()) return;
    if (writer) writer->Leave();
}

void Keys::BeginFrame() {
    if (!std::exchange(_read, true)) {
        if (const auto text = GetWorld().Get<Resources>().Read("tables/Keys.json")) {
            std::vector<KeyRow> table;
            FromJson(*text, table);
            SetTable(std::move(table));
        }
    }
    constexpr double patience = 0.6;  // seconds for which a key that came too early counts
    const double now = GetWorld().GetClock().Real();
    for (Pressed& each : std::exchange(_early, {})) {  // an answer may open a text field
        if (Writer() || now >= each.at + patience) continue;
        // Nothing counts as seen here, so the press can't tap or dismiss what came up after it.
        // _last gets the time of the answer, from which the next double press is measured.
        Answer(each, false) ? void(_last = {.key = each.key, .at = now, .held = each.held}) : _early.push_back(each);
    }
    Follow();
    Capture();
}

// Held keys pull their element by the sum of what they say.
void Keys::Follow() {
    const float scale = GetWorld().Get<Interface>().ScaleFactor();
    for (std::size_t i = 0; i < _table.size(); ++i) {
        Row& row = _table[i];
        if (row.Does != KeyAction::Drag || !IsDown(row.Key)) continue;
        if (std::any_of(_pulls.begin(), _pulls.end(), [&](auto& pull) { return pull.on == row.On; })) continue;
        if (const SceneObject* element = Reach(row)) {
            _pulls.push_back({row.On, FirstFinger + static_cast<int>(i), Finger::PlaceOf(*element)});
            Finger(GetWorld(), _pulls.back().finger).Down(_pulls.back().from);
        }
    }
    // W with By (0, 80) and D with (80, 0) make (80, 80), and a DragFurther of (2, 2) makes that
    // (160, 160), before the scale. Opposite keys may add up to zero, so `held` and not the sum
    // keeps the finger down.
    std::erase_if(_pulls, [&](const Pull& pull) {
        Vector2 by;
        bool held = false;
        for (const KeyRow& row : _table)
            if (row.Does == KeyAction::Drag && row.On == pull.on && IsDown(row.Key)) by += row.By, held = true;
        for (const KeyRow& row : _table)
            if (row.Does == KeyAction::DragFurther && row.On == pull.on && IsDown(row.Key)) by = by * row.By;
        Finger finger(GetWorld(), pull.finger);
        if (held)
            finger.Move(pull.from + by * scale);
        else
            finger.Up();
        return !held;
    });
}

// The mouse is captured while nothing covers what it looks around with.
void Keys::Capture() {
    bool free = Writer() || !GetWorld().Get<Touches>().HasMouse();
    for (const KeyRow& row : _table) free |= row.Does == KeyAction::FreeMouse && IsDown(row.Key);
    const SceneObject* pad = nullptr;  // the first that no window covers
    for (Row& row : _table)
        if (!free && !pad && row.Does == KeyAction::Look) pad = Reach(row);
    if (pad) _lookFrom = Finger::PlaceOf(*pad);  // the window may have got another size
    if (std::exchange(_pad, pad) != pad) GetWorld().Get<Touches>().Release(LookFinger);  // one pad may follow another
}

void Keys::MoveMouse(Vector2 pixels) {
    if (!_pad) return;
    auto& touches = GetWorld().Get<Touches>();  // its finger ends with a lost focus, like all
    if (!touches.IsPressed(LookFinger)) touches.Press(LookFinger, _lookFrom, Touches::Kind::Hidden);
    // A mouse knows no screen.
    touches.Move(LookFinger, touches.PositionOf(LookFinger) + pixels * GetWorld().Get<Interface>().ScaleFactor());
}

void BackKey::BeginFrame() {
    // A press and a release within one frame still give Released(), with Held() false. A release
    // without a press is dropped.
    if (std::exchange(_down, false)) _held = true;
    _released = std::exchange(_up, false) && _held;
    if (!_released) return;
    _held = false;
    const double now = GetWorld().GetClock().Real();
    _isSecondHalf = now < std::exchange(_releasedAt, now) + Twice;
    GetWorld().Get<Touches>().WakeSpots();  // it closes a window: no click did
}

}  // namespace engine

SYSTEM(engine::Keys)
SYSTEM(engine::BackKey)
