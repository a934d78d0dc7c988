#pragma once
// A page of help, and videos that give what it asks for.

#include "game/items/giving/ItemsForAdd.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
struct AddItemGroup;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace quests {

ENUM(QuestDescriptionType, Vitality, Burner, Engine, BuildStation, Treasures)

struct QuestDescriptionValue {
    QuestDescriptionType Type = QuestDescriptionType::Vitality;
    std::vector<items::ItemForAdd> Items;  // each for a video
    std::string Icon;                      // of what they are for
};

// Which button, and whether it has given its thing already.
struct VideoButtonValue {
    int Index = 0;
    bool IsEnd = false;
};

class VideoButtonWithResource final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _icon, _quantity, _startBlock, _endBlock)
    void Set(const items::ItemForAdd& item);
    void ShowEndBlock();
    void Listen(engine::Callback<VideoButtonValue> onClick, int index);
    void Click() override;

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _quantity;
    engine::Ref<engine::SceneObject> _startBlock, _endBlock;
    engine::Callback<VideoButtonValue> _onVideoButtonClick;
    int _position = 0;
    bool _end = false;
};

// "+3 Wood", for a moment.
class ShowAddItem final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_name, _icon)
    void Show(const items::ItemForAdd& item);

private:
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::Image> _icon;
    framework::LocalizationManager* _localization = nullptr;
};

class QuestDescriptionBlock final : public engine::Component {
public:
    FIELDS(_picture, _videoButtons, _showAddItems)
    void ShowPicture(const std::string& icon);
    void Listen(const engine::Callback<VideoButtonValue>& onClick);
    void ShowButtons(const std::vector<items::ItemForAdd>& items);
    void ShowAddItem(const items::ItemForAdd& item, int index);

private:
    engine::Ref<engine::Image> _picture;
    std::vector<engine::Ref<VideoButtonWithResource>> _videoButtons;
    std::vector<engine::Ref<quests::ShowAddItem>> _showAddItems;
};

struct QuestDescriptionWindowBlock {
    QuestDescriptionType Type = QuestDescriptionType::Vitality;
    engine::Ref<QuestDescriptionBlock> Block;
    FIELDS(Type, Block)
};

class QuestDescriptionWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _blocks, _okButton, _closeButton)
    void Listen(const engine::Callback<>& onClose);
    void Unlisten() override;
    void ShowBlock(QuestDescriptionType type);
    QuestDescriptionBlock& Block() { return *_currentBlock; }

private:
    std::vector<QuestDescriptionWindowBlock> _blocks;
    engine::Ref<ui::UISimpleButton> _okButton, _closeButton;
    engine::Ref<QuestDescriptionBlock> _currentBlock;
};

class QuestDescriptionWindowManager final : public engine::Extends<ui::WindowManager<QuestDescriptionWindowView>,
                                                                   ui::IPopUp, ui::IOpen<QuestDescriptionValue>> {
public:
    QuestDescriptionWindowManager(QuestDescriptionWindowView* view, ads::AdvertiseShow& advertise,
                                  app::AddItemGroup& addItemGroup)
        : Extends(view), _advertise(advertise), _addItemGroup(addItemGroup) {}
    void Open(QuestDescriptionValue value) override;
    void Listen() override;

private:
    void OnVideoButtonClick(VideoButtonValue button);
    void OnTake(int index);
    ads::AdvertiseShow& _advertise;
    app::AddItemGroup& _addItemGroup;
    std::vector<items::ItemForAdd> _items;
};

}  // namespace quests
