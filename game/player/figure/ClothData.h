#pragma once
#include "engine/core/Maths.h"
#include "game/items/table/Item.h"

#include <optional>
#include <vector>

namespace engine {
class Figure;
}
namespace items {
struct IStorage;
}

namespace player {

ENUM(EBodyPartType, Arms, Legs, Body, Head, Foots, Hands, Hair)  // called like the figure's parts

struct ClothPart {
    std::string Part;                    // of the figure
    std::optional<engine::Color> Color;  // else its own
    FIELDS(Part, Color)
};
struct Cloth {
    std::string Uid;  // the item's
    items::ThingClass Type = items::ThingClass::Cape;
    std::vector<EBodyPartType> DisableBodyParts;  // that it covers
    std::vector<ClothPart> Parts;
    FIELDS(Uid, Type, DisableBodyParts, Parts)
};

std::vector<std::string> WornOn(items::IStorage& equipment);  // by place; empty where there is nothing

// How clothes look on somebody.
class ClothData final : public engine::Trackable {
public:
    FIELDS(_defaultSet, _clothData)
    const std::vector<Cloth>& GetAll() const { return _clothData; }
    const Cloth* GetCloth(const std::string& uid) const;  // none, and a line in the log, without one
    // Where `worn` has an empty name he wears the usual.
    void Dress(engine::Figure& figure, const std::vector<std::string>& worn) const;

private:
    void PutOn(engine::Figure& figure, const Cloth& cloth) const;
    std::vector<std::string> _defaultSet;
    std::vector<Cloth> _clothData;
};

}  // namespace player
