#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <string>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace quests {
class ShowFlash;
}
namespace world {
class PersistentSize;
}

namespace npc {

class RunningTextView;

// What a quest's mark over somebody's head shows: from afar as large as from near, with the distance.
class NpcMarkerQuestIcon final : public engine::Component {
public:
    FIELDS(_persistentSize, _showFlash, _outlineAnimationScale, _distanceText)
    void SetActive(bool isActive);
    void SetDistance(float metres);

private:
    engine::Ref<world::PersistentSize> _persistentSize;
    engine::Ref<quests::ShowFlash> _showFlash;
    float _outlineAnimationScale = 1;
    engine::Ref<engine::Text> _distanceText;
};

// The sign over somebody's head: whether he has something to say, and for who is near, his name.
class NpcMarkerView final : public engine::Component {
public:
    FIELDS(_regularIcon, _nameText, _descriptionText, _canvasGroup, _hideAnimationTime, _textVisibleDistance,
           _questIcon, _nameLocalization, _descriptionLocalization)

    const std::string& Npc() const { return _npc; }
    void SetNpc(std::string npc) { _npc = std::move(npc); }
    const std::string& NameLocalization() const { return _nameLocalization; }
    const std::string& DescriptionLocalization() const { return _descriptionLocalization; }

    void Show(bool isShow);
    bool IsShown() const { return _isShown; }  // or is about to be
    void TemporarilyShow(bool isShow);         // all of it, whatever it shows
    void SetIcon(const std::string& iconName);
    void ShowQuestIcon(bool isShow);  // in place of the other one
    bool IsQuestIconShowed() const;
    void SetText(const std::string& npcName, const std::string& description);
    void Look(engine::Vector3 from);  // turns to who looks, and shows him what he can read from there
    bool HasText() const { return _isTextShown; }
    void SetBefore(bool on);  // nothing hides it, nor does what he holds

private:
    void ShowText(bool isShow);
    engine::Ref<engine::Image> _regularIcon;
    engine::Ref<RunningTextView> _nameText, _descriptionText;
    engine::Ref<engine::Group> _canvasGroup;  // below this object
    float _hideAnimationTime = 1;
    float _textVisibleDistance = 20;  // the square of so many metres
    engine::Ref<NpcMarkerQuestIcon> _questIcon;
    std::string _nameLocalization, _descriptionLocalization;

    std::string _npc, _npcName, _description;
    bool _isShown = true, _isTextShown = false;
    engine::Tween _showSequence;
};

}  // namespace npc
