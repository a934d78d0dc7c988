#pragma once

namespace building {

// A component of a piece that changes once the piece stands: a fire begins to burn.
struct IConstructionChangerAfterBuild {
    virtual ~IConstructionChangerAfterBuild() = default;
    virtual void Change() = 0;
};

}  // namespace building
