#include "game/stations/extractors/ExtractorEfficiencyView.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace stations {

void ExtractorEfficiencyRow::Set(const std::string& icon, const std::string& resourceIcon) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    ui::UISupport::SetSprite(_missingResourceIcon.Get(), resourceIcon);
}
void ExtractorEfficiencyRow::SetEfficiency(int percent) {
    _efficiencyValue->SetText(engine::ToText(percent) + "%");
    _efficiencyText->SetActive(percent > 0), _missingResourceBox->SetActive(percent == 0);
}

void ExtractorEfficiencyView::Show(bool on) { Object().SetActive(on); }
void ExtractorEfficiencyView::SetStationName(const std::string& name) { _name->SetText(name); }
void ExtractorEfficiencyView::ClearProducts() {
    for (const auto& row : _products) {
        row->Product.clear();
        row->Object().SetActive(false);
    }
}
void ExtractorEfficiencyView::AddProduct(const std::string& product, const std::string& icon,
                                         const std::string& resourceIcon) {
    for (const auto& row : _products) {
        if (!row->Product.empty()) continue;
        row->Product = product;
        row->Set(icon, resourceIcon);
        return row->Object().SetActive(true);
    }
}
void ExtractorEfficiencyView::SetEfficiency(const std::string& product, int percent) {
    for (const auto& row : _products)
        if (row->Product == product) row->SetEfficiency(percent);
}

}  // namespace stations

COMPONENT(stations::ExtractorEfficiencyRow)
COMPONENT(stations::ExtractorEfficiencyView)
