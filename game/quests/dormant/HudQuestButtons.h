#pragma once
// Other ways to show quests over the open world. Nothing opens them.

#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

namespace engine {
class Animator;
class Image;
class Text;
}  // namespace engine

namespace quests {

// A quest's icon, which calls until it is pressed.
class UIQuestButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _iconSprite, _animator)
    std::string Uid;
    void Show(const std::string& uid, const std::string& icon);
    void Hide() { Object().SetActive(false); }
    void SetMarked(bool on);
    void OnPointerDown(engine::PointerEvent& event) override;

private:
    void OnEnable() override { SetMarked(_marked); }  // an animator forgets while it is hidden
    engine::Ref<engine::Image> _iconSprite;
    engine::Ref<engine::Animator> _animator;
    bool _marked = false;
};

class UIHudQuestPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _buttons)
    void Add(const std::string& uid, const std::string& icon);  // on the first free button
    void Remove(const std::string& uid);
    void Highlight(const std::string& uid, bool on);
    void Listen(const engine::Callback<const std::string&>& onClick, engine::Callback<> onActive);
    void Unlisten() override;

private:
    void OnEnable() override { _onActive(); }
    UIQuestButton* Find(const std::string& uid) const;
    std::vector<engine::Ref<UIQuestButton>> _buttons;
    engine::Callback<> _onActive;
};

// One button for all quests, with a counter.
class UINewHudQuestPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _questButton, _questIcon, _newQuestController, _redMarkController,
                 _doneQuestController, _counter)
    void Listen(engine::Callback<> onQuest);
    void Unlisten() override { _questButton->Unlisten(); }
    void NewQuest();
    void DoneQuest();
    void SetQuestIcon(const std::string& icon);
    void SetCounter(int value, int max);  // 0 of 0 is nothing

private:
    engine::Ref<ui::UISimpleButton> _questButton;
    engine::Ref<engine::Image> _questIcon;
    engine::Ref<engine::Animator> _newQuestController, _redMarkController, _doneQuestController;  // each may be absent
    engine::Ref<engine::Text> _counter;
};

// A window around a panel, under the status bar.
class UIQuestsView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _top)
    void Listen(const engine::Callback<>& onClose);
    void Unlisten() override { _close->Unlisten(); }
    void AttachMain(ui::IPanel& panel) { panel.Attach(_main->GetTransform()); }
    void AttachTop(ui::IPanel& panel) { panel.Attach(_top->GetTransform()); }
    void DetachPanel(ui::IPanel& panel) { panel.Detach(); }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::SceneObject> _main, _top;
};

}  // namespace quests
