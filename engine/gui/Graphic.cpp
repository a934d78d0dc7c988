/*
 * Decides whether a graphic stops touches, by its own setting or by asking the pointer handlers on
 * its object, and reads or writes the fields that graphics share.
 */
#include "engine/gui/Graphic.h"

#include "engine/gui/PointerEvents.h"
#include "engine/render/Material.h"
#include "engine/scene/References.h"
#include "engine/scene/SceneObject.h"

namespace engine {

bool Graphic::CatchesTouches() const {
    if (_catches != Catches::WithHandler) return _catches == Catches::Yes;
    const auto handlers = Object().GetAll<IPointerHandler>();
    return std::any_of(handlers.begin(), handlers.end(), [](auto* handler) { return handler->TakesTouches(); });
}

void Graphic::Describe(Fields& fields) {
    fields.Field("Material", _material);
    fields.Field("Color", _color);
    fields.Field("Catches", _catches);
    if (fields.Reading()) {  // in a text: yes, no, or not a word
        bool yes = false, no = true;
        // The two probes start out different and agree only if the text holds the field, so a text
        // without it leaves the setting alone.
        fields.Field("CatchesTouches", yes);
        fields.Field("CatchesTouches", no);
        if (yes == no) SetCatchesTouches(yes);
    }
    Repaint();
}

}  // namespace engine
