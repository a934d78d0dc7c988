#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/money/dublons/DublonSignals.h"

#include <string>

namespace ads {
class AdvertiseShow;
}
namespace app {
class ExtraSettings;
}
namespace engine {
class Clock;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}
namespace world {
class RecallSettings;
}

namespace craft {

class CraftStaminaUpWindowView final : public engine::Component {
public:
    FIELDS(_bigView, _smallView, _timePartRestoreText, _amountEnergyRestoreText, _energyPerVideoText, _hardCoinsForFull,
           _remainingUpdateTime, _closeButton, _beside, _buyButton, _videoButton)
    void Listen(engine::Callback<> close, engine::Callback<> buy, engine::Callback<> video);
    void Unlisten();
    void Show(bool isFull, int minutes, int points, int pointsForVideo);
    void SetHardCoinsForFull(int dublons);  // 0: nothing to buy
    void SetUpdateTime(const std::string& time);

private:
    engine::Ref<engine::SceneObject> _bigView, _smallView;
    engine::Ref<engine::Text> _timePartRestoreText, _amountEnergyRestoreText, _energyPerVideoText, _hardCoinsForFull,
        _remainingUpdateTime;
    engine::Ref<ui::UISimpleButton> _closeButton, _beside, _buyButton, _videoButton;
};

struct CraftStaminaUpWindowManagerNeeds {
    using FromContainer = void;
    ICraftStaminaManager& _stamina;
    app::ExtraSettings& _extraSettings;
    world::RecallSettings& _recallSettings;
    ads::AdvertiseShow& _advertiseShow;
    money::DublonSignals _dublons;
    engine::Clock& _clock;
};

// Fills the stamina, for dublons or a video. Its view belongs to the panel that opens it.
class CraftStaminaUpWindowManager final : public engine::Implements<engine::ITickable>,
                                          CraftStaminaUpWindowManagerNeeds {
public:
    explicit CraftStaminaUpWindowManager(CraftStaminaUpWindowManagerNeeds needs)
        : CraftStaminaUpWindowManagerNeeds(needs) {}
    void SetView(CraftStaminaUpWindowView* view) { _view = view; }
    void Show(bool open);
    void Tick() override;

private:
    void OnChange(StaminaGetValue now);
    void OnBuy();
    void OnVideo();
    engine::Ref<CraftStaminaUpWindowView> _view;
    StaminaGetValue _last;
    bool _isOpen = false;
    int _coins = 0;  // dublons for all that is missing
};

}  // namespace craft
