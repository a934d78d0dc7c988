#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace stations {

// What a place would give of one product, or that its source is missing there.
class ExtractorEfficiencyRow final : public engine::Component {
public:
    FIELDS(_icon, _efficiencyValue, _efficiencyText, _missingResourceBox, _missingResourceIcon)
    std::string Product;
    void Set(const std::string& icon, const std::string& resourceIcon);
    void SetEfficiency(int percent);

private:
    engine::Ref<engine::Image> _icon, _missingResourceIcon;
    engine::Ref<engine::Text> _efficiencyValue;
    engine::Ref<engine::SceneObject> _efficiencyText, _missingResourceBox;
};

class ExtractorEfficiencyView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _name, _products)
    void Show(bool on);
    void SetStationName(const std::string& name);
    void ClearProducts();
    void AddProduct(const std::string& product, const std::string& icon, const std::string& resourceIcon);
    void SetEfficiency(const std::string& product, int percent);

private:
    engine::Ref<engine::Text> _name;
    std::vector<engine::Ref<ExtractorEfficiencyRow>> _products;  // as many as a kind may dig
};

}  // namespace stations
