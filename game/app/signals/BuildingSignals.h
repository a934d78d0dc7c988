#pragma once
// Of what stands on the raft and in locations.

#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace building {
class ConstructionInstance;
struct IUiBuildingComponent;
}  // namespace building
namespace enemies {
class UiTurretComponent;
}
namespace items {
struct Cell;
}
namespace stations {
struct StationRecipe;
class UIStationComponent;
}  // namespace stations

namespace app {

struct CraftBuilding : engine::Signal<items::Cell&, engine::Callback<>> {};
struct ResetBuilding : engine::Signal<> {};
struct BuildingsChange : engine::Signal<const std::vector<std::string>&> {};
struct InteractWithBuilding : engine::Signal<building::IUiBuildingComponent&> {};
struct ConstructionCreate : engine::Signal<std::string> {};
struct ConstructionDestroy : engine::Signal<building::ConstructionInstance&> {};

struct OpenStation : engine::Signal<stations::UIStationComponent&> {};
struct OpenTurret : engine::Signal<enemies::UiTurretComponent&> {};
struct StationRecipeSelect : engine::Signal<stations::StationRecipe&> {};
struct StationRecipeReset : engine::Signal<> {};
struct RecipeStudyInProgress : engine::Signal<bool> {};

}  // namespace app
