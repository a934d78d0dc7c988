#pragma once
#include "engine/core/Life.h"

#include <string>

namespace quests {

class QuestPoint;

struct FinderQuestPointValue {
    std::string Uid;                         // of the point
    std::string Quest;                       // whose executor asks; none for tracking, which follows the quest's step
    engine::Callback<> OnMarkerClick;        // the player taps the mark on it
    engine::Callback<QuestPoint&> Answer{};  // once it is found
};

// Leads the player to points of the world. Who asks is answered as soon as there is such a point; a request to show one
// lasts until its asker stops it, whatever comes and goes meanwhile. One is shown at a time: a lesson's, else that of the
// tracked quest's executor, else tracking's own, with the executor's tap if both lead to the same point.
struct IShowQuestPoint {
    static constexpr const char* Lesson = "lesson";  // asks in place of a quest
    virtual ~IShowQuestPoint() = default;
    virtual void FindAndShowPointer(FinderQuestPointValue value) = 0;
    virtual void FindPointer(FinderQuestPointValue value) = 0;  // shows nothing, and finds those switched off, too
    virtual void ShowPointer(QuestPoint& point) = 0;            // for tracking: this very one
    virtual void StopShow(const std::string& quest = "") = 0;   // and forgets all that it has asked for
};

// Leads to the best of several points with one uid, and to the next one when that is gone.
struct IShowMultipleQuestPoints {
    virtual ~IShowMultipleQuestPoints() = default;
    virtual bool HasTrack() const = 0;
    virtual void Show(const std::string& uid) = 0;
    virtual void Stop() = 0;
};

}  // namespace quests
