#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace creatures {

ENUM(TypeManager, Crab, Spider, ZombieTutorial, ZombieSwimmer, ZombieSwimmerOnRaft, ZombieCommando,
     ZombieCommandoOnRaft, ZombieSoldier, ZombieWalking, Shark, Monster)

struct EnemyManagerData {
    std::string Uid;
    TypeManager Manager = TypeManager::Crab;
    FIELDS(Uid, Manager)
};

// The table that tells which manager runs which enemy.
class Managers final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_enemiesManagersData)
    const EnemyManagerData* Get(const std::string& uid) const;  // none, with a log line, when nobody does

private:
    std::vector<EnemyManagerData> _enemiesManagersData;
};

}  // namespace creatures
