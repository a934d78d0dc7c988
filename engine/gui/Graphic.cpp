#include "engine/gui/Graphic.h"

#include "engine/gui/PointerEvents.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"

namespace engine {

bool Graphic::CatchesTouches() const {
    return _catches == Catches::WithHandler ? Get<IPointerHandler>() != nullptr : _catches == Catches::Yes;
}

void Graphic::Describe(Fields& fields) {
    fields.Field("Color", _color);
    if (bool catches = _catches == Catches::Yes; fields.Reading() || _catches != Catches::WithHandler) {
        const bool before = catches;
        fields.Field("CatchesTouches", catches);
        if (catches != before) SetCatchesTouches(catches);
    }
    Repaint();
}

}  // namespace engine
