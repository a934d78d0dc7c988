#include "engine/gui/Graphic.h"

#include "engine/gui/PointerEvents.h"
#include "engine/render/Material.h"
#include "engine/scene/References.h"
#include "engine/scene/SceneObject.h"

namespace engine {

bool Graphic::CatchesTouches() const {
    return _catches == Catches::WithHandler ? Get<IPointerHandler>() != nullptr : _catches == Catches::Yes;
}

void Graphic::Describe(Fields& fields) {
    fields.Field("Material", _material);
    fields.Field("Color", _color);
    fields.Field("Catches", _catches);
    if (fields.Reading()) {  // in a text: yes, no, or not a word
        bool yes = false, no = true;
        fields.Field("CatchesTouches", yes);
        fields.Field("CatchesTouches", no);
        if (yes == no) SetCatchesTouches(yes);
    }
    Repaint();
}

}  // namespace engine
