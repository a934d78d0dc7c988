#pragma once
// Bars, level and the buttons beside them.

#include "game/ui/windows/Panels.h"

namespace engine {
class Group;
class SceneObject;
class Slider;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class HintStatusManager;
class RedMarkerView;
class UISimpleButton;
}  // namespace ui

namespace player {

class ExperienceStripSetter;
class PlayerStatus;
class UIExpiriencePanel;
class UIStatus;
struct IHealth;

class UIHudStatusBar final : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::AbstractPanel, _uiStatus, _stamina, _staminaCGroup, _bank, _mailButton, _mailCount, _shopRedMark,
                 _statuses, _expirience, _expirienceStrip, _level, _expStatus, _expiriencePanel, _shopStatusButton,
                 _moneyStatusButton)
    void Listen();
    void Unlisten() override;

    struct Values {
        const IHealth& Health;
        const PlayerStatus& Statuses;
        int ShopAttention, MailAttention;
        bool IsPlayerScreen;  // no window lies over the world
    };
    void Refresh(const Values& values);

    void OnBank(engine::Callback<> bank, engine::Callback<> mail);  // the first who asks keeps the buttons
    void ShowStatusButtons(bool shop, bool money, bool mail);

    bool ShowMailHint(ui::HintStatusManager& hints);  // false: its button isn't there now

    void SetStamina(float fill);
    void ShowStamina(bool disabledNow);

    void SetLevel(int level);
    void SetProgress(float value);  // of the level, 0 to 1
    void SetExtProgress(int current, int goal);
    void ShowExpirience(const std::string& gain);

private:
    void Awake() override;
    void SetStatus(const std::string& uid, float value, float max, bool isPlayerScreen);
    engine::Callback<> UnlessBlocked(engine::Callback<> click);

    std::vector<engine::Ref<UIStatus>> _uiStatus;
    engine::Ref<engine::Slider> _stamina;
    engine::Ref<engine::Group> _staminaCGroup;
    engine::Ref<ui::UISimpleButton> _bank, _mailButton;
    engine::Ref<ui::RedMarkerView> _mailCount, _shopRedMark;
    engine::Ref<engine::SceneObject> _statuses, _expirience;
    engine::Ref<ExperienceStripSetter> _expirienceStrip;
    engine::Ref<engine::Text> _level, _expStatus;
    engine::Ref<UIExpiriencePanel> _expiriencePanel;
    engine::Ref<engine::SceneObject> _shopStatusButton, _moneyStatusButton;
    bool _onListen = false, _mailShown = true;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace player
