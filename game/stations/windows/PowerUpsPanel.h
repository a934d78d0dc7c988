#pragma once
// What a level gives beside what the next one would.

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace stations {

class PowerUpsNetPanel : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_currentLevelText, _nextLevelText, _bonusBefore, _bonusAfter)
    void Initialize(const std::string& bonusBefore, const std::string& bonusAfter, int currentLevel);

private:
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::Text> _currentLevelText, _nextLevelText, _bonusBefore, _bonusAfter;
};

// Shows also how the level changes one of the player's statuses. With a video there is less room for words.
class PowerUpsStatusPanel final : public PowerUpsNetPanel {
public:
    FIELDS_AFTER(PowerUpsNetPanel, _imageBefore, _imageAfter, _textBefore, _textAfter, _forVideo)
    using PowerUpsNetPanel::Initialize;
    void Initialize(const std::string& icon, bool forVideo, const std::string& textBefore,
                    const std::string& textAfter);

private:
    engine::Ref<engine::Image> _imageBefore, _imageAfter;
    engine::Ref<engine::Text> _textBefore, _textAfter;
    std::vector<engine::Ref<engine::Image>> _forVideo;
};

}  // namespace stations
