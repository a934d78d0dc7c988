#pragma once
// What pieces cost on the grid of old rafts, level by level. Nothing is built by these tables any more.

#include "game/framework/tables/Table.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace items {
class Items;
}

namespace building {

FLAGS(Air, None = 0, Ground = 1, TopLeft = 2, Top = 4, TopRight = 8, Left = 16, Center = 32, Right = 64,
      BottomLeft = 128, Bottom = 256, BottomRight = 512, OnBorder = 1024)
ENUM(SectionType, None, Ground, Wall, Center, InWater, InWaterConnected, AirGround)
ENUM(ConstructionKind, Structure, Ladder)

struct Upgrade {
    int Level = 0;
    std::vector<items::Ingredient> Ingredients;
    std::string Icon;
    FIELDS(Level, Ingredients, Icon)
};
struct Construction {
    std::string Uid;
    Air Placement = Air::None;
    building::SectionType SectionType = building::SectionType::None, SupportType = building::SectionType::None;
    ConstructionKind Kind = ConstructionKind::Structure;
    engine::Vector3 Size, Shift;
    std::vector<Upgrade> Upgrades;
    FIELDS(Uid, Placement, SectionType, SupportType, Kind, Size, Shift, Upgrades)
};

class Constructions final : public framework::DownloadableScriptableObject {
public:
    std::vector<Construction> List;
    FIELDS(List)
    void Inject(items::Items& items);  // tells the ingredients their items
};

struct CoordinatesSettings final : engine::Trackable {
    int Width = 15, Length = 15;  // cells
    float CellWidth = 1, CellLength = 1, CellHeight = 2;
    FIELDS(Width, Length, CellWidth, CellLength, CellHeight)
};

}  // namespace building
