#include "game/offers/idols/IdolsData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace offers {

const IdolValue& IdolsData::GetIdol(const std::string& uid) const {
    if (const IdolValue* known = engine::FindBy(_values, &IdolValue::Uid, uid)) return *known;
    engine::LogError("[IdolsData] can not find idol with uid [" + uid + "] returning first");
    return _values.at(0);
}

std::string IdolDropItemValue::GetProperUid() const {
    std::string proper = Uid;
    for (const int each : {Rare, Stars})
        if (each != 0) proper += "." + std::to_string(each);
    return proper;
}

}  // namespace offers

TABLE(offers::IdolsData, "IdolsData")
TABLE(offers::IdolsDropsData, "IdolsDropsData")
