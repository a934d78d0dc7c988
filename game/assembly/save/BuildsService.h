#pragma once
#include "game/building/pieces/NewBuildKey.h"
#include "game/building/pieces/NewBuildValue.h"
// Changes saved buildings, for those who mend old saves.

#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace items {
class ContainersFactory;
struct IStorage;
}  // namespace items
namespace shop {
class MailManager;
}
namespace stations {
class Stations;
}

namespace assembly {

class BuildsService {
public:
    static constexpr const char *CHEST = "chest", *RAIN_CATCHER = "RainCatcher", *MAP_MAKER = "MapMaker";

    BuildsService(stations::Stations& stations, shop::MailManager& mailManager,
                  items::ContainersFactory& containersFactory)
        : _stations(stations), _mailManager(mailManager), _containersFactory(containersFactory) {}

    static std::string CreateUniqueForBuilding(engine::Random& random);
    static std::string GetNewBuildsSaveKey(building::NewBuildKey key);
    static std::string GetOldBuildsSaveKey(const std::string& name);
    // Removes the first building of that kind, and tells where it stood.
    static void RemoveBuild(std::vector<building::NewBuildValue>& builds, const std::string& uid,
                            engine::Vector3& position);

    std::vector<items::IStorage*> GetStorages(const building::NewBuildValue& chest);
    void SendToMailFromStorages(const std::vector<items::IStorage*>& storages);

private:
    stations::Stations& _stations;
    shop::MailManager& _mailManager;
    items::ContainersFactory& _containersFactory;
};

}  // namespace assembly
