#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <utility>
#include <vector>

namespace chains::fingers {

struct FingerEvents {
    std::string Start;
    std::vector<std::string> Show, Hide;
    std::string End, Text;  // the latter is what stands beside the finger
    FIELDS(Start, Show, Hide, End, Text)
};
struct Finger {
    std::string Uid;  // of the element
    std::vector<FingerEvents> Events;
    FIELDS(Uid, Events)
};

// Fingers that merely help: each starts, shows, hides and ends with keys of the statistics. Which of its rules holds is
// told by the key that started it.
class FingersData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    const std::vector<Finger>& GetAll() const { return _data; }
    const FingerEvents* GetRule(const std::string& uid, const std::string& startKey) const;  // none without one
    void Clear() override { _data.clear(); }

private:
    std::vector<Finger> _data;
};

}  // namespace chains::fingers
