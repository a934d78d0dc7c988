#pragma once
// Opens loot boxes, one after the other. Those that the player has lie in his mail; each opening takes one out and puts
// its prizes there.

#include "engine/core/OrderedMap.h"
#include "game/shop/lootboxes/LootBoxes.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
class Image;
class Later;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class UIHideSlot;
struct Item;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace shop {

class MailManager;
struct AdvancedShopPurchasePopupValue;
struct LootboxBuyValue;

struct LootboxData {
    std::string IapUid;      // of the kind, or of a pack: "Tin", "Tin.5"
    std::string Name, Icon;  // a text, and a sprite
    LootBoxModel Box;
    std::vector<const items::Item*> Things;  // one for each prize
    bool IsFree = false;                     // one box, and no more are sold
    bool ShowcaseAfterOpen = true;
    engine::Callback<> OnOpen;  // after each box
    engine::Callback<bool /*wasOpened*/> OnClose;
};

struct LootboxManagerValue {
    shop::LootboxData LootboxData;
    std::string Placement;
};

// Nine prizes around a button.
class LootboxWindow final : public ui::SlidingWindowPrefab {
public:
    void Inject(engine::Later& later, engine::Random& random) { _later = &later, _random = &random; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _header, _icon, _count, _slots, _buyButton, _openButton, _closeButton, _grey,
                 _locker)
    void Listen(engine::Callback<> open, engine::Callback<> buy, const engine::Callback<>& close);
    void Unlisten() override;
    void SetBox(const LootboxData& data);
    void SetCount(int count);                                                // boxes that can be opened
    void EffectVictoria(std::vector<int> prizes, engine::Callback<> onEnd);  // all others fade, until these are left
    void SetLocked(bool locked);

private:
    void ShowAllSlots(float seconds);
    engine::Ref<engine::Text> _header, _count;
    engine::Ref<engine::Image> _icon;
    std::vector<engine::Ref<items::UIHideSlot>> _slots;
    engine::Ref<ui::UISimpleButton> _buyButton, _openButton, _closeButton;
    engine::Ref<engine::SceneObject> _grey, _locker;
    engine::Later* _later = nullptr;
    engine::Random* _random = nullptr;
};

class LootboxManagerTransitions final : public engine::Implements<> {
public:
    explicit LootboxManagerTransitions(ui::WindowsController& windows);
    const ui::OpenSignal<LootboxBuyValue> LootBoxBuyManager;
    const ui::OpenSignal<AdvancedShopPurchasePopupValue> PurchasePopup;
};

struct LootboxManagerNeeds {
    using FromContainer = void;
    LootboxManagerTransitions& _transitions;
    MailManager& _mailManager;
    engine::Random& _random;
    engine::World& _world;
    framework::LocalizationManager& _localization;
};

class LootboxManager final
    : public engine::Extends<ui::WindowManager<LootboxWindow>, ui::IPopUp, ui::IOpen<LootboxManagerValue>>,
      LootboxManagerNeeds {
public:
    using Transitions = LootboxManagerTransitions;
    LootboxManager(LootboxWindow* view, LootboxManagerNeeds needs) : Extends(view), LootboxManagerNeeds(needs) {}
    void Open(LootboxManagerValue value) override;
    void Listen() override;

private:
    int Count() const;
    void OnOpen();
    void OnClose();
    void EndOpen(int prize, bool isAlone);

    LootboxManagerValue _value;
    bool _wasOpened = false;
    std::map<std::string, RandomIgnore> _randomize;  // by product
};

}  // namespace shop
