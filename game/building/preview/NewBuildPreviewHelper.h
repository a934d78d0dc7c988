#pragma once
#include "engine/container/Requests.h"

#include <map>
#include <memory>

namespace actions {
class Movement;
}

namespace building {

class INewBuildHelper;
class NewBuildData;
class NewBuildSettings;
class TransformBinding;
enum class NewConstructionTypes;
struct GroundNeeds;
struct INewBuild;

// Keeps the helper that finds the place for each kind of piece.
class NewBuildPreviewHelper final : public engine::Implements<> {
public:
    NewBuildPreviewHelper(NewBuildData& data, NewBuildSettings& settings, TransformBinding& raft, INewBuild& newBuild,
                          engine::Lazy<actions::Movement> movement, GroundNeeds ground);
    ~NewBuildPreviewHelper();
    INewBuildHelper* Get(NewConstructionTypes type) const;  // an unknown one is logged

private:
    std::map<NewConstructionTypes, std::unique_ptr<INewBuildHelper>> _helpers;
};

}  // namespace building
