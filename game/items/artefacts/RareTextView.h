#pragma once
#include "engine/scene/Component.h"

namespace app {
class ExtraSettings;
}
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}

namespace items {

// The name of a thing's rarity, in its colour.
class RareTextView final : public engine::Component {
public:
    void Inject(framework::LocalizationManager* localization, app::ExtraSettings* extraSettings) {
        _localization = localization, _extraSettings = extraSettings;
    }
    FIELDS(_text)
    void Set(int rare, bool noOrdinaryText = false);  // an unknown rarity is an ordinary one

private:
    framework::LocalizationManager* _localization = nullptr;
    app::ExtraSettings* _extraSettings = nullptr;
    engine::Ref<engine::Text> _text;
};

}  // namespace items
