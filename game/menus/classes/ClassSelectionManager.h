#pragma once
#include "game/framework/tables/Table.h"
#include "game/ui/windows/WindowManager.h"

#include <memory>
#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Group;
class Image;
class Random;
struct Sprite;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
class UISwitchButton2;
}  // namespace ui

namespace menus {

// One kind of player that he can choose to be: a picture and two lines about it.
class ClassView final : public engine::Component {
public:
    FIELDS(_image, _first, _second, _selectButton, _highlight, _falseButton, _canvasGroup)
    void Set(const std::string& id, std::shared_ptr<engine::Sprite> image, const std::string& first,
             const std::string& second);
    void Listen(engine::Callback<const std::string&> onSelect);
    void Unlisten();
    void SetActive(bool active);
    const std::string& Id() const { return _id; }
    const std::string& ImageName() const;

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _first, _second;
    engine::Ref<ui::UISimpleButton> _selectButton;
    engine::Ref<engine::SceneObject> _highlight, _falseButton;
    engine::Ref<engine::Group> _canvasGroup;
    std::string _id;
};

class ClassSelectionWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _classes, _classIds, _classImages, _startButton)
    void Inject(framework::LocalizationManager& localization, engine::Random& random);
    void Setup();  // pictures and classes are paired by chance
    void Listen(engine::Callback<> onStart);
    void Unlisten() override;
    void SelectClass(const std::string& classId);

    const std::string& SelectedClass() const { return _selectedClass; }
    int SelectedIndex() const { return _selectedIndex; }  // from 1
    const std::string& SelectedImage() const { return _selectedImage; }

private:
    std::vector<engine::Ref<ClassView>> _classes;
    std::vector<std::string> _classIds;
    std::vector<std::shared_ptr<engine::Sprite>> _classImages;
    engine::Ref<ui::UISwitchButton2> _startButton;
    framework::LocalizationManager* _localization = nullptr;
    engine::Random* _random = nullptr;
    std::string _selectedClass, _selectedImage;
    int _selectedIndex = 0;
};

// Asks the player who he wants to be. Opened with what is called afterwards.
class ClassSelectionManager final
    : public engine::Extends<ui::WindowManager<ClassSelectionWindow>, ui::IOpen<engine::Callback<>>> {
public:
    ClassSelectionManager(ClassSelectionWindow* window, ads::AnalyticsRaft& analytics)
        : Extends(window), _analytics(analytics) {}
    void Open(engine::Callback<> onEnd) override { _onEnd = std::move(onEnd); }
    void Show() override;
    void Listen() override;

private:
    void OnStart();
    ads::AnalyticsRaft& _analytics;
    engine::Callback<> _onEnd;
};

}  // namespace menus
