#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/References.h"

#include <string>

namespace engine {
class Image;
}

namespace markers {

struct CellProgress;

// One cell on a station's sign: what lies or cooks there, and a ring that fills.
class FieldMarker {
public:
    FIELDS(_back, _fill, _icon)
    void Show(const CellProgress* cell);  // none: it is hidden
    void SetProgress(float share);
    void ChangeBack(const std::string& sprite);

private:
    engine::Ref<engine::Image> _back, _fill, _icon;
};

}  // namespace markers
