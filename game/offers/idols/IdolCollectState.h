#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/offers/idols/IdolsData.h"

#include <algorithm>

namespace offers {

struct IdolUids {
    std::vector<std::string> List;
    FIELDS(List)
    bool operator==(const IdolUids&) const = default;
    bool Has(const std::string& uid) const { return std::ranges::count(List, uid) > 0; }
};

// Which idols the player has found today.
class IdolCollectState final : public engine::Implements<> {
public:
    IdolCollectState(app::SavedRecord<IdolUids, "collectedIdols"> found, const IdolsData& idols)
        : _found(std::move(found)), _idols(idols) {}
    int CollectedCount() const { return static_cast<int>(_found->List.size()); }
    int IdolsAmount() const { return static_cast<int>(_idols.All().size()); }
    bool IsCollected(const std::string& uid) const { return _found->Has(uid); }
    void Collect(const std::string& uid);
    void Clear();

private:
    app::SavedRecord<IdolUids, "collectedIdols"> _found;
    const IdolsData& _idols;
};

}  // namespace offers
