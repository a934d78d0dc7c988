#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace enemies {

struct Turret {
    std::string Uid;
    float Cooldown = 0;  // seconds between two bursts
    int Ammo = 0;        // bursts in a full load
    float Distance = 0;  // metres
    std::string Icon;    // of the sign that asks for a load
    FIELDS(Uid, Cooldown, Ammo, Distance, Icon)
};

// All kinds of guns that stand by themselves.
class Turrets final : public framework::DownloadableScriptableObject {
public:
    std::vector<Turret> List;
    FIELDS(List)
    const Turret* Find(const std::string& uid) const;  // none when the piece is no turret
    void Clear() override { List.clear(); }
};

}  // namespace enemies
