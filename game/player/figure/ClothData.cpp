#include "game/player/figure/ClothData.h"

#include "engine/animation/Figure.h"
#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/tables/Table.h"
#include "game/items/storage/Cell.h"
#include "game/items/storage/IStorage.h"

#include <algorithm>

namespace player {
namespace {

void Show(engine::Figure& figure, const std::string& part, bool shown) {
    if (engine::SceneObject* object = figure.Part(part)) return object->SetActive(shown);
    engine::LogError("The figure has no part \"" + part + "\" to wear");
}

}  // namespace

std::vector<std::string> WornOn(items::IStorage& equipment) {
    std::vector<std::string> worn;
    for (const items::Cell& cell : equipment.Cells()) worn.push_back(cell.Thing ? cell.Thing->Uid.Uid : "");
    return worn;
}

const Cloth* ClothData::GetCloth(const std::string& uid) const {
    const Cloth* cloth = engine::FindBy(_clothData, &Cloth::Uid, uid);
    if (!cloth) engine::LogError("\"ClothData\" doesn't say how \"" + uid + "\" looks");
    return cloth;
}

void ClothData::Dress(engine::Figure& figure, const std::vector<std::string>& worn) const {
    for (const Cloth& cloth : _clothData)
        for (const ClothPart& part : cloth.Parts) Show(figure, part.Part, false);
    for (const EBodyPartType part : engine::MembersOf<EBodyPartType>()) Show(figure, engine::ToText(part), true);

    std::vector<const Cloth*> clothes;
    for (const std::string& uid : worn)
        if (const Cloth* cloth = uid.empty() ? nullptr : GetCloth(uid)) clothes.push_back(cloth);
    for (const std::string& uid : _defaultSet) {
        const Cloth* cloth = GetCloth(uid);
        if (cloth &&
            std::none_of(clothes.begin(), clothes.end(), [&](auto* each) { return each->Type == cloth->Type; }))
            clothes.push_back(cloth);
    }
    for (const Cloth* cloth : clothes) PutOn(figure, *cloth);
}

void ClothData::PutOn(engine::Figure& figure, const Cloth& cloth) const {
    for (const EBodyPartType part : cloth.DisableBodyParts) Show(figure, engine::ToText(part), false);
    for (const ClothPart& part : cloth.Parts) {
        Show(figure, part.Part, true);
        figure.SetColor(part.Part, part.Color.value_or(engine::Color::White()));
    }
}

}  // namespace player

TABLE(player::ClothData, "ClothData")
