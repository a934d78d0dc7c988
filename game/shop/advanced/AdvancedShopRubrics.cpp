#include "game/shop/advanced/AdvancedShopRubrics.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/RedMarkerView.h"

namespace shop {

void AdvancedShopRubricButton::Set(const AdvancedShopRubricTab& tab) {
    _tab = tab.Uid;
    _name->Set(tab.LocalizationKey);
    ui::UISupport::SetSprite(_icon.Get(), tab.Icon);
}
void AdvancedShopRubricButton::SetAttentionAmount(int amount) { _marker->Set(amount); }

void AdvancedShopRubrics::Show(const std::vector<AdvancedShopRubricTab>& tabs,
                               const engine::Callback<const std::string&>& click) {
    while (_rubricViews.size() < tabs.size())
        _rubricViews.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &Object()}));
    for (std::size_t i = 0; i < _rubricViews.size(); ++i) {
        _rubricViews[i]->Object().SetActive(i < tabs.size());
        if (i >= tabs.size()) continue;
        _rubricViews[i]->Set(tabs[i]);
        _rubricViews[i]->Listen(click, tabs[i].Uid);
    }
}
void AdvancedShopRubrics::Select(const std::string& uid) {
    for (const auto& each : _rubricViews) each->Select(each->Uid() == uid);
}
void AdvancedShopRubrics::SetAttentionAmount(const std::string& uid, int amount) {
    for (const auto& each : _rubricViews)
        if (each->Uid() == uid) each->SetAttentionAmount(amount);
}

}  // namespace shop

COMPONENT(shop::AdvancedShopRubricButton)
COMPONENT(shop::AdvancedShopRubrics)
