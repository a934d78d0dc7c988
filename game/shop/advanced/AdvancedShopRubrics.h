#pragma once
// The shop's tabs.

#include "game/ui/widgets/UISimpleButton.h"

#include <string>
#include <vector>

namespace framework {
class TextLocalization;
}
namespace ui {
class RedMarkerView;
}

namespace shop {

struct AdvancedShopRubricTab {
    std::string Uid, Icon;
    std::string LocalizationKey;  // the id of its name
};

class AdvancedShopRubricButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _icon, _name, _selected, _marker)
    void Set(const AdvancedShopRubricTab& tab);
    void Select(bool selected) { _selected->SetActive(selected); }
    void SetAttentionAmount(int amount);
    const std::string& Uid() const { return _tab; }

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<framework::TextLocalization> _name;
    engine::Ref<engine::SceneObject> _selected;
    engine::Ref<ui::RedMarkerView> _marker;
    std::string _tab;
};

class AdvancedShopRubrics final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_prefab)
    void Show(const std::vector<AdvancedShopRubricTab>& tabs, const engine::Callback<const std::string&>& click);
    void Select(const std::string& uid);
    void SetAttentionAmount(const std::string& uid, int amount);

private:
    engine::Ref<AdvancedShopRubricButton> _prefab;
    std::vector<engine::Ref<AdvancedShopRubricButton>> _rubricViews;
    engine::Container* _di = nullptr;
};

}  // namespace shop
