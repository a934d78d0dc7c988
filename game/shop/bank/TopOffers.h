#pragma once
// Banners above the shop's goods. Each is shown only to those players for whom it is meant.

#include "game/framework/tables/Table.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <string>
#include <vector>

namespace app {
class AbTestManager;
}
namespace engine {
class Image;
}
namespace framework {
class TextLocalization;
}
namespace money {
struct ISubscriptionState;
}
namespace ui {
class WindowsController;
}

namespace shop {

class FundedBoxShop;
class UIBankView;

ENUM(AdvancedShopTopOfferType, ProVersion, FundedBox, Subscription)

struct AdvancedShopTopOfferValue {
    AdvancedShopTopOfferType Type = AdvancedShopTopOfferType::ProVersion;
    std::string Image, Header, Description;  // a sprite, and the ids of texts
    FIELDS(Type, Image, Header, Description)
};
class AdvancedShopTopOfferData final : public engine::Trackable {
public:
    FIELDS(_data)
    const std::vector<AdvancedShopTopOfferValue>& GetAll() const { return _data; }

private:
    std::vector<AdvancedShopTopOfferValue> _data;
};

class AdvancedShopTopOffersStandardBlock final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _headerText, _descriptionText, _back)
    void Set(const AdvancedShopTopOfferValue& value);

private:
    engine::Ref<framework::TextLocalization> _headerText, _descriptionText;
    engine::Ref<engine::Image> _back;
};

class VerticalShopOffersPanelView final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_place, _prefab)
    void CreateBlocks(const std::vector<AdvancedShopTopOfferValue>& offers, const engine::Callback<int>& click);

private:
    engine::Ref<engine::SceneObject> _place;
    engine::Ref<AdvancedShopTopOffersStandardBlock> _prefab;
    std::vector<engine::Ref<AdvancedShopTopOffersStandardBlock>> _blocks;
    engine::Container* _di = nullptr;
};

struct VerticalShopOffersPanelManagerNeeds {
    using FromContainer = void;
    AdvancedShopTopOfferData& _data;
    money::ISubscriptionState& _subscription;
    app::AbTestManager& _abTests;
    FundedBoxShop& _fundedBoxShop;
    ui::WindowsController& _windows;
};

class VerticalShopOffersPanelManager final : public engine::Implements<>, VerticalShopOffersPanelManagerNeeds {
public:
    VerticalShopOffersPanelManager(UIBankView& view, VerticalShopOffersPanelManagerNeeds needs);
    void Listen();  // shows the banners that are due now

private:
    bool IsDisabled(AdvancedShopTopOfferType type) const;
    void OnClick(AdvancedShopTopOfferType type);
    const engine::Ref<VerticalShopOffersPanelView> _view;
};

}  // namespace shop
