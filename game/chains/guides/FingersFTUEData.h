#pragma once
#include "game/chains/guides/Finger.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace chains {

// Each button that a guide leads to, or over: how important it is, and what is said beside it.
class FingersFTUEData final : public framework::DownloadableScriptableObject {
public:
    std::vector<FingersFTUEValue> Data;
    FIELDS(Data)
    void Clear() override { Data.clear(); }

    const FingersFTUEValue* Get(const std::string& uid) const;
    std::vector<FingersFTUEValue> NeedStart(const std::string& key) const;  // the most important first
    // Whether the key ends the finger: one of its own keys does, and GetEndCondition.
    static bool NeedFinish(const FingersFTUEValue& value, const std::string& key);
    static std::string GetEndCondition(const std::string& uid) { return "hide.finger." + uid; }
};

}  // namespace chains
