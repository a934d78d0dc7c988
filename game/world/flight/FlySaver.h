#pragma once
#include "engine/container/Container.h"
#include "game/framework/storage/SerializeVector3.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace world {

struct FlySaveValue {
    std::string LocationUid;
    framework::SerializeVector3 Position;
    float Angle = 0;
    bool DeleteMark = false;
    FIELDS(LocationUid, Position, Angle, DeleteMark)
    bool operator==(const FlySaveValue&) const = default;
};

// Where the raft, or the player on foot, last was in each place. It reaches the disk when somebody else saves.
class FlySaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "fly.position.value";

    explicit FlySaver(framework::IDataService& store);
    void Set(const std::string& uid, engine::Vector3 position, float angle);
    const FlySaveValue* Get(const std::string& uid) const;  // marked ones too
    void Delete(const std::string& uid) { Mark(uid, true); }
    void UnDelete(const std::string& uid) { Mark(uid, false); }

private:
    void Mark(const std::string& uid, bool deleted);
    void Write();
    framework::IDataService& _store;
    std::vector<FlySaveValue> _values;
};

}  // namespace world
