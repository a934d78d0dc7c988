#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>

namespace engine {
class Later;
}
namespace framework {
class LocalizationManager;
}
namespace stations {
class StationManager;
class Stations;
}  // namespace stations
namespace ui {
class WindowsController;
}

namespace items {

class ItemFindDescription;
class ItemObjectFindDescription;
struct DescriptionClick;
struct DescriptionHide;

struct ItemFindDescriptionManagerNeeds {
    using FromContainer = void;
    DescriptionClick& _descriptionClick;
    DescriptionHide& _descriptionHide;
    framework::LocalizationManager& _localization;
    stations::Stations& _stations;
    stations::StationManager& _stationManager;
    ui::WindowsController& _windows;
    engine::Later& _later;
};

// Tells what was tapped, and leads to where it is made.
class ItemFindDescriptionManager final : public engine::Implements<>, ItemFindDescriptionManagerNeeds {
public:
    ItemFindDescriptionManager(ItemFindDescription* view, ItemFindDescriptionManagerNeeds needs);

private:
    void OnClick(ItemObjectFindDescription& object);
    void OnHide(ItemObjectFindDescription& object);
    engine::Callback<> Make(const std::string& uid);  // none for what no station makes
    engine::Ref<ItemFindDescription> _view;
    engine::Ref<ItemObjectFindDescription> _shown;
};

}  // namespace items
