#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Text;
}

namespace items {

class ArtefactLevelView final : public engine::Component {
public:
    FIELDS(_levelText)
    void Set(int level);  // below 1: nobody has identified it

private:
    engine::Ref<engine::Text> _levelText;
};

}  // namespace items
