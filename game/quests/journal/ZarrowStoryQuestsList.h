#pragma once
// The story by its acts: each opens and shows its quests.

#include "engine/core/Maths.h"
#include "game/quests/core/ModernQuest.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Container;
class Image;
class Shadow;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace quests {

// Current: the player is led through it. InFuture: it runs, too. Next: it waits.
enum class QuestButtonsViewType { Current, InFuture, Next, Completed };

class StoryQuestView final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _background, _questComplete, _name, _nameShadow, _selected, _current,
                 _defaultTextColor, _completedTextColor)
    const std::string& Uid() const { return _quest; }
    void Set(const std::string& uid, const std::string& name, QuestButtonsViewType type);
    void Clear() { _quest.clear(); }  // it stands for no quest
    void SetSelected(bool on);

private:
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::SceneObject> _questComplete;
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::Shadow> _nameShadow;
    engine::Ref<engine::SceneObject> _selected, _current;
    engine::Color _defaultTextColor, _completedTextColor;
    std::string _quest;
};

class StoryActView final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_selected, _actComplete, _actName, _button)
    const std::string& Uid() const { return _uid; }
    void Set(const std::string& act, QuestButtonsViewType type, const std::vector<FullInfoQuest>& quests);
    void SetSelected(bool on);
    void ShowQuests(bool on);
    bool SetSelectedQuest(const std::string& uid);  // false: it has no such quest
    void Listen(const engine::Callback<const std::string&>& onAct, const engine::Callback<const std::string&>& onQuest);

private:
    const std::vector<StoryQuestView*>& Quests();
    engine::Ref<engine::SceneObject> _selected, _actComplete;
    engine::Ref<engine::Text> _actName;
    engine::Ref<ui::UISimpleButton> _button;
    std::vector<StoryQuestView*> _quests;  // as many as its template has
    std::string _uid;
    framework::LocalizationManager* _localization = nullptr;
};

class ZarrowStoryQuestsList final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_placeForListAct, _prefabStoryAct)
    void Create(const std::vector<FullInfoQuest>& storyQuests);
    void Listen(engine::Callback<const std::string&> onAct, engine::Callback<const std::string&> onQuest);
    void SetSelected(const std::string& quest);

private:
    void SelectAct(const std::string& act);
    engine::Ref<engine::SceneObject> _placeForListAct;
    engine::Ref<StoryActView> _prefabStoryAct;
    std::vector<engine::Ref<StoryActView>> _list;
    engine::Callback<const std::string&> _onAct, _onQuest;
    engine::Container* _di = nullptr;
};

}  // namespace quests
