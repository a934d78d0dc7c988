#pragma once
#include "engine/animation/Animator.h"
#include "game/ui/windows/WindowPrefab.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
struct Sprite;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace shop {

class AbstractAdvancedShopPurchasePopupBlock;
struct AdvancedShopPurchasePopupValue;

class PurchaseThanksAnimatorState final : public engine::StateBehaviour {  // the thanks with which a showcase opens
public:
    FIELDS_AFTER(engine::StateBehaviour)
};

// Either the texts of one type, or a showcase: a large picture of what the player has got.
class AdvancedShopPurchasePopupView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _showcaseBlock, _purchaseIcon, _purchaseName, _mailButton, _close, _ok,
                 _animator, _regularBlocks, _blocks)
    void ShowBlock(const AdvancedShopPurchasePopupValue& value);
    void ShowShowcase(const std::shared_ptr<engine::Sprite>& icon, const std::string& name, bool withMail);

    void Listen(engine::Callback<> close, engine::Callback<> mail);
    void ListenAfterThanks(engine::Callback<> close, engine::Callback<> mail);
    void Unlisten() override;

private:
    engine::Ref<engine::SceneObject> _showcaseBlock, _regularBlocks;
    engine::Ref<engine::Image> _purchaseIcon;
    engine::Ref<engine::Text> _purchaseName;
    engine::Ref<ui::UISimpleButton> _mailButton, _close, _ok;
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<AbstractAdvancedShopPurchasePopupBlock>> _blocks;
};

}  // namespace shop
