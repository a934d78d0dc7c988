#pragma once
#include <string>

namespace items {

// A panel that shows what was found: what is taken there is reported under its Placement.
struct ISelectableBackpack {
    virtual ~ISelectableBackpack() = default;
    virtual std::string Placement() const = 0;
    virtual std::string StorageUid() const = 0;
};

}  // namespace items
