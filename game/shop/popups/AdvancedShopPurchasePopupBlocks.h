#pragma once
// The texts of the purchase popup, one for each type: its template says which.

#include "engine/scene/Component.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace items {
class DescriptionsClickerWithItem;
}

namespace shop {

class AbstractAdvancedShopPurchasePopupBlock : public engine::Component {
public:
    FIELDS(Type, _okButton)
    AdvancedShopPurchasePopupType Type = AdvancedShopPurchasePopupType::Ordinary;

    virtual void Set(const AdvancedShopPurchasePopupValue& value) = 0;
    void Listen(engine::Callback<> close);
    void Unlisten();

private:
    engine::Ref<ui::UISimpleButton> _okButton;
};

class AdvancedShopPurchasePopupOrdinaryBlock final : public AbstractAdvancedShopPurchasePopupBlock {
public:
    FIELDS_AFTER(AbstractAdvancedShopPurchasePopupBlock, _icon, _descr, _ownDescr, _descriptionsClicker)
    void Set(const AdvancedShopPurchasePopupValue& value) override;

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _descr;
    engine::Ref<engine::SceneObject> _ownDescr;  // shown where there is no other text
    engine::Ref<items::DescriptionsClickerWithItem> _descriptionsClicker;
};

class AdvancedShopPurchasePopupFailBlock final : public AbstractAdvancedShopPurchasePopupBlock {
public:
    FIELDS_AFTER(AbstractAdvancedShopPurchasePopupBlock, _descr)
    void Set(const AdvancedShopPurchasePopupValue& value) override;

private:
    engine::Ref<engine::Text> _descr;
};

}  // namespace shop
