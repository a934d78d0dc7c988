#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace app {

struct ProgressText {
    int Percent = 0;
    std::string LocalizationKey;
    FIELDS(Percent, LocalizationKey)
};

// What a progress is called, from its percentage on.
class ProgressTexts final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_texts)
    const std::vector<ProgressText>& Texts();  // the highest first
    std::string GetLocalizationKey(int percent);

private:
    std::vector<ProgressText> _texts;
    bool _sorted = false;
};

}  // namespace app
