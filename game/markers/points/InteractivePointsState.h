#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/markers/points/InteractivePointValue.h"
#include "game/markers/points/PanelParameter.h"

#include <deque>
#include <unordered_map>

namespace markers {

class InteractivePointsData;

struct InteractivePoint final : engine::Trackable {
    explicit InteractivePoint(const InteractivePointValue& value)
        : DbValue(value), PanelParameter(value.FocusedParameters) {}
    const std::string& Uid() const { return DbValue.Uid; }
    bool IsShowEnough() const { return ShowCounter >= DbValue.ShowCounter; }

    const InteractivePointValue& DbValue;
    const markers::PanelParameter PanelParameter;
    bool IsActive = false;
    int ShowCounter = 0;  // how often it was shown to its end
};

struct InteractiveGroup {
    explicit InteractiveGroup(const InteractiveGroupValue& value);
    const InteractiveGroupValue& DbValue;
    std::deque<InteractivePoint> Points;
};

struct InteractivePointSaveValue {
    std::string Uid;
    bool IsActive = false;
    int ShowCounter = 0;
    FIELDS(Uid, IsActive, ShowCounter)
    bool operator==(const InteractivePointSaveValue&) const = default;
};

// All points of the game, and which of them are open; the latter is saved.
class InteractivePointsState final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<InteractivePointSaveValue>, "interactivePoints">;
    InteractivePointsState(InteractivePointsData& data, Record saved);

    std::deque<InteractiveGroup>& GetAllGroups() { return _groups; }
    InteractiveGroup* TryGetGroup(const std::string& activationEvent) const;  // the first that lists it
    InteractivePoint* TryGetPointByUid(const std::string& uid) const;
    std::vector<InteractivePoint*> GetPointsByDeactivationEvent(const std::string& event) const;
    void SetActive(InteractivePoint& point, bool isActive);  // each end counts as a showing

private:
    Record _saved;
    std::deque<InteractiveGroup> _groups;
    std::unordered_map<std::string, InteractiveGroup*> _opens;  // by statistics keys
    std::unordered_multimap<std::string, InteractivePoint*> _ends;
    std::unordered_map<std::string, InteractivePoint*> _points;
};

}  // namespace markers
