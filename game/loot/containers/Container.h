#pragma once
#include "engine/core/Life.h"
#include "game/loot/tables/DropContainersData.h"

#include <memory>
#include <string>

namespace items {
class Storage;
}

namespace loot {

// What a container of the land holds, and how it opens.
class Container final : public engine::Trackable {
public:
    static constexpr int TOTAL_SIZE = 20;  // cells at least

    std::shared_ptr<items::Storage> ItemsToDrop;
    std::string Uid;
    loot::TypeDropContainers TypeDropContainers = loot::TypeDropContainers::Standart;
    bool IsDoubled = false;
    bool IsOpenAnimation = false;
    int ProbalityMainPrize = 0;  // per cent
    std::string Icon, Name;
    bool IsAlreadyOpen = false;
    bool IsInLocation = false;  // it is saved with the place
    bool CloseDropAlreadyOpened = false;
    int KeysRequired = 0, DublonsRequired = 0, VideoRequired = 0;  // still to be paid
};

}  // namespace loot
