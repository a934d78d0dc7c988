#include "game/chains/guides/FingersFTUEData.h"

#include <algorithm>

namespace chains {

const FingersFTUEValue* FingersFTUEData::Get(const std::string& uid) const {
    const auto found = std::ranges::find(Data, uid, &FingersFTUEValue::ButtonUid);
    return found == Data.end() ? nullptr : &*found;
}
std::vector<FingersFTUEValue> FingersFTUEData::NeedStart(const std::string& key) const {
    std::vector<FingersFTUEValue> values;
    for (const FingersFTUEValue& each : Data)
        if (std::ranges::find(each.Events, key, &FingersFTUEEvent::StartKey) != each.Events.end())
            values.push_back(each);
    std::ranges::stable_sort(values, std::greater(), &FingersFTUEValue::Priority);
    return values;
}
bool FingersFTUEData::NeedFinish(const FingersFTUEValue& value, const std::string& key) {
    return key == GetEndCondition(value.ButtonUid) ||
           std::ranges::find(value.Events, key, &FingersFTUEEvent::FinishKey) != value.Events.end();
}

}  // namespace chains

TABLE(chains::FingersFTUEData, "FingersFTUEData")
