#include "game/shop/lootboxes/LootBoxes.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"

#include <algorithm>

namespace shop {

const LootBoxModel* LootBoxes::GetLootBox(const std::string& uid) const {
    return engine::FindBy(_lootBoxes, &LootBoxModel::Uid, uid.substr(0, uid.find('.')));
}

std::vector<int> RandomIgnore::Draw(engine::Random& random) {
    for (Barred& each : _barred) --each.Boxes;
    std::erase_if(_barred, [](const Barred& each) { return each.Boxes <= 0; });

    const int first = DrawOne(random);
    if (first < 0) return {};
    std::vector<int> prizes{first};
    if (_box.Items[first].IsSpecial()) {
        int second = first;
        for (int tries = 50; tries > 0 && (second == first || _box.Items[second].IsSpecial()); --tries)
            second = DrawOne(random);
        prizes.insert(prizes.begin(), second);
    }
    for (const int each : prizes) Bar(each);
    return prizes;
}

int RandomIgnore::DrawOne(engine::Random& random) const {
    const auto isOpen = [](const LootBoxItemEntry& each) { return each.IsAvailable; };
    const bool isAllBarred =
        std::ranges::none_of(_box.Items, [&](const LootBoxItemEntry& each) { return isOpen(each) && !IsBarred(each); });
    const auto takesPart = [&](const LootBoxItemEntry& each) {
        return isOpen(each) && (isAllBarred || !IsBarred(each));
    };
    int all = 0;
    for (const LootBoxItemEntry& each : _box.Items)
        if (takesPart(each)) all += each.Chance;
    int left = random.IntUpTo(0, all);
    for (std::size_t i = 0; i < _box.Items.size(); ++i)
        if (takesPart(_box.Items[i]) && (left -= _box.Items[i].Chance) <= 0) return static_cast<int>(i);
    return -1;
}

bool RandomIgnore::IsBarred(const LootBoxItemEntry& entry) const {
    return engine::FindBy(_barred, &Barred::Name, entry.Name);
}
void RandomIgnore::Bar(int index) {
    engine::FindOrAdd(_barred, &Barred::Name, _box.Items[index].Name).Boxes =
        std::min(_box.WithoutRepeat, MaxCountWithoutRepeat) + 1;
}

}  // namespace shop

TABLE(shop::LootBoxes, "LootBoxes")
