#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace framework {
class TextLocalization;
}
namespace ui {
class RedMarkerView;
class UISimpleButton;
}  // namespace ui

namespace world {

class LocationZones;

// An area on the map.
class AreaButton final : public engine::Component {
public:
    FIELDS(_uid, _selected, _deselected, _button, _questPoint, _nameLocalizationKey)
    const std::string& Uid() const { return _uid; }
    const std::string& NameLocalization() const { return _nameLocalizationKey; }
    void Listen(engine::Callback<const std::string&> onArea);
    void Unlisten();
    void SetSelected(bool on);
    void ShowQuestPoint(bool on);

private:
    void Start() override;
    std::string _uid, _nameLocalizationKey;
    engine::Ref<engine::SceneObject> _selected, _deselected, _questPoint;
    engine::Ref<ui::UISimpleButton> _button;
};

class AreasMapWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _areas, _where, _areaName, _mailButton, _bankButton, _questButton,
                 _settingsButton, _closeButton, _mailCount, _questCondition)
    struct Actions {
        engine::Callback<const std::string&> OnArea;
        engine::Callback<> OnMail, OnBank, OnQuest, OnSettings, OnClose;  // one without a call has no button
    };
    void Listen(const Actions& actions);
    void Unlisten() override;
    void ShowAreas(const LocationZones& zones);     // those that exist
    void SetSelectedArea(const std::string& zone);  // and tells its name
    void ShowQuestPoint(const std::string& zone);
    void SetMailCounter(int count);
    engine::Transform& QuestCondition() const { return _questCondition->GetTransform(); }  // the place for its card

private:
    std::vector<engine::Ref<AreaButton>> _areas;
    engine::Ref<engine::SceneObject> _where, _questCondition;
    engine::Ref<framework::TextLocalization> _areaName;
    engine::Ref<ui::UISimpleButton> _mailButton, _bankButton, _questButton, _settingsButton, _closeButton;
    engine::Ref<ui::RedMarkerView> _mailCount;
};

}  // namespace world
