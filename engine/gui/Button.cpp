/*
 * Keeps a toggle's state, its mark and its listeners in step; clicks and code both go through
 * SetOn.
 */
#include "engine/gui/Button.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {

void Toggle::SetOn(bool on) {
    if (on == _on) return;
    _on = on;
    Show();
    // A listener that calls SetOn still changes state and mark, but doesn't fire Changed again,
    // which could go on endlessly.
    if (std::exchange(_telling, true)) return;
    Changed.Fire(_on);
    _telling = false;
}

void Toggle::Show() {
    if (_mark) _mark->SetActive(_on);
}

void Toggle::Describe(Fields& fields) {
    fields.Field("On", _on);
    fields.Field("OnlyShows", _onlyShows);
    fields.Field("Mark", _mark);
}

}  // namespace engine

COMPONENT(engine::Button)
COMPONENT(engine::Toggle)
