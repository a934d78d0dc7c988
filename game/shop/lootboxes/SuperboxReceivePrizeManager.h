#pragma once
// The strip of prizes: it turns until the player stops it, and slows down onto what he has won.

#include "game/items/giving/ItemsForAdd.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class ExtraSettings;
}
namespace engine {
class Random;
class Rectangle;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace items {
class ArtefactRaiseData;
class Items;
class UISimpleCell;
}  // namespace items
namespace loot {
class DropContainersData;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

class AdvancedShopManager;
class MailManager;

class SuperboxWindowReceivePrize final : public ui::SlidingWindowPrefab {
public:
    void Inject(engine::Container& container, engine::Random& random) { _di = &container, _random = &random; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _onTakeButton, _onStopButton, _onAgainButton, _costAgain, _cellPrefab,
                 _placeForCells, _takeCell, _nameTakeItemText, _startSpeed, _speedDown)
    void Listen(engine::Callback<> take, engine::Callback<> stop, engine::Callback<> again);
    void Unlisten() override;

    void RotateCells(const std::vector<items::ItemForAdd>& prizes);
    std::vector<int> GetNearestIndexes() const;  // the prizes that come to the mark next
    void StopRotation(int index, engine::Callback<> onEnd);
    void EndRotate(const items::ItemForAdd& prize, const std::string& name);
    void ShowAgainButton(int cost);  // 0: he can't turn it again

private:
    static constexpr float CELL_SIZE = 216;
    void Update() override;
    void Move(float way);

    engine::Ref<ui::UISimpleButton> _onTakeButton, _onStopButton, _onAgainButton;
    engine::Ref<engine::Text> _costAgain, _nameTakeItemText;
    engine::Ref<items::UISimpleCell> _cellPrefab, _takeCell;
    engine::Ref<engine::SceneObject> _placeForCells;
    float _startSpeed = 1500, _speedDown = 1.1f;  // units a second; the share of it that is lost in one
    std::vector<engine::Ref<engine::Rectangle>> _cells;
    float _speed = 0;     // 0: it stands
    float _distance = 0;  // to the prize, once it is stopped
    engine::Callback<> _onEnd;
    engine::Container* _di = nullptr;
    engine::Random* _random = nullptr;
};

struct SuperboxReceivePrizeManagerNeeds {
    using FromContainer = void;
    loot::DropContainersData& _dropContainers;
    items::Items& _items;
    framework::LocalizationManager& _localization;
    framework::IDataService& _dataService;
    AdvancedShopManager& _advancedShopManager;
    MailManager& _mailManager;
    ads::AnalyticsRaft& _analytics;
    app::ExtraSettings& _extraSettings;
    items::ArtefactRaiseData& _artefactRaiseData;
    money::DublonSignals _dublonSignals;
    engine::Random& _random;
};

class SuperboxReceivePrizeManager final
    : public engine::Extends<ui::WindowManager<SuperboxWindowReceivePrize>, ui::IPopUp, ui::IOpen<std::string>>,
      SuperboxReceivePrizeManagerNeeds {
public:
    SuperboxReceivePrizeManager(SuperboxWindowReceivePrize* view, SuperboxReceivePrizeManagerNeeds needs)
        : Extends(view), SuperboxReceivePrizeManagerNeeds(needs) {}
    void Open(std::string box) override { _superboxUid = std::move(box); }
    void Show() override;
    void Listen() override;

private:
    void Rotate();
    void OnStop();
    int GetRandom(const std::vector<int>& candidates);
    void OnEndRotate();
    void OnTake();
    void OnAgain();

    std::string _superboxUid;
    std::vector<items::ItemForAdd> _prizes;  // one for each cell
    items::ItemForAdd _won;
    int _counter = 0;  // turns that were paid for since the window opened
};

}  // namespace shop
