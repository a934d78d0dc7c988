#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace actions {
struct IDecals;
}

namespace loot {

struct IResDestroyer;
class Spark;

// On everything that a hand or a tool takes from the land.
class AbstractResComponentMarker : public engine::Component {
public:
    std::string Uid;                 // its kind: a row of the nodes' or the pick-ups' table
    std::vector<std::string> Tools;  // that work on it; none: the bare hand
    FIELDS(Uid, Tools)

    // Found on its object and the active ones below.
    bool HasSpark() const { return static_cast<bool>(_spark); }
    bool HasDecals() const { return static_cast<bool>(_decals); }
    bool HasDestroyer() const { return static_cast<bool>(_destroyer); }
    loot::Spark& Spark() const { return *_spark; }
    actions::IDecals& Decals() const { return *_decals; }
    IResDestroyer& Destroyer() const { return *_destroyer; }

protected:
    void Awake() override;

private:
    engine::Ref<loot::Spark> _spark;
    engine::Ref<actions::IDecals> _decals;
    engine::Ref<IResDestroyer> _destroyer;
};

}  // namespace loot
