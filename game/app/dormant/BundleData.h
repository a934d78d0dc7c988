#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace app {

// Lists of bundles, as the build writes them.
struct BundleData {
    std::string Name;
    int Version = 0;
    FIELDS(Name, Version)
};
struct BundleDataList {
    std::vector<BundleData> List;
    FIELDS(List)
};
struct BundleJson {
    std::string Name;
    int Version = 0, Size = 0;
    FIELDS(Name, Version, Size)
};
struct BundleJsonList {
    std::vector<BundleJson> JsonList;
    FIELDS(JsonList)
};

}  // namespace app
