/*
 * Declares the window's view and its parts. The view shows what it is handed and keeps no item;
 * the manager calls the setters and gets clicks back through callbacks. ListenOnClick has to come
 * before the first click, since a click calls the stored callback without a test.
 */
#pragma once
#include "game/items/artefacts/IArtefactShower.h"
#include "game/items/descriptions/EncyclopediaWindowValue.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowPrefab.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace items {

class ParameterInfoViewWithText;
class RareTextView;
class StarsView;
struct Item;

// What an identified artefact adds.
class ArtefactDescriptionBlock final : public engine::Component {
public:
    FIELDS(_views)
    void Set(const IArtefactShower::Rows& parameters);

private:
    // Its length is the limit; further parameters aren't shown.
    std::vector<engine::Ref<ParameterInfoViewWithText>> _views;
};

class EncyclopediaRareBack final : public engine::Component {
public:
    FIELDS(_backs)
    void Set(int rare);

private:
    std::vector<engine::Ref<engine::SceneObject>> _backs;  // from the ordinary one on
};

// Slides out while its page is open.
class EncyclopediaBookMarkButton final : public ui::UISimpleButton {
public:
    using OnType = engine::Callback<EncyclopediaBookMarksType>;
    // Type ties the button to the page that returns the same one.
    FIELDS_AFTER(ui::UISimpleButton, Type, _back, _selected, _deselected)
    EncyclopediaBookMarksType Type = EncyclopediaBookMarksType::Main;
    void Show(bool on) { Object().SetActive(on); }
    // Changes the looks alone and doesn't call _onClick.
    void Select(bool on);
    using ui::UISimpleButton::Listen;
    // Takes a callback that is told the type; the base's own Listen stays usable beside it.
    void Listen(OnType onClick) { _onClick = std::move(onClick); }
    void Click() override;

protected:
    void Awake() override;

private:
    engine::Ref<engine::Transform> _back;
    engine::Ref<engine::SceneObject> _selected, _deselected;
    // Starts as false, so the scene should hold the button deselected for Select to agree with it.
    bool _isSelect = false;
    OnType _onClick;
    // Empty until first read, which tells an unknown place from a true 0.
    std::optional<float> _startX;  // of the back at rest
};

class EncyclopediaBookMarks final : public engine::Component {
public:
    FIELDS(_bookmarks)
    void SetView(const std::vector<EncyclopediaBookMarksType>& types);
    // Replaces the listener of the last opening, so calls don't pile up.
    void ListenOnClick(EncyclopediaBookMarkButton::OnType onClick);
    // Selects one and deselects the others; a type that no bookmark has deselects them all.
    void Select(EncyclopediaBookMarksType type);

private:
    void OnClick(EncyclopediaBookMarksType type);
    std::vector<engine::Ref<EncyclopediaBookMarkButton>> _bookmarks;
    EncyclopediaBookMarkButton::OnType _onClick;
};

class EncyclopediaWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _nameText, _descriptionText, _icon, _starsView, _rareView, _rareBackView,
                 _artefactDescription, _closeButton, _encyclopediaBookMarksManager)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override { _closeButton->Unlisten(); }
    void Set(const std::string& name, const std::string& description, const std::string& icon);
    void SetStars(int stars);
    void SetRare(int rare);
    // Empty rows hide the block, as for an item that isn't an identified artefact.
    void SetArtefact(const IArtefactShower::Rows& parameters) { _artefactDescription->Set(parameters); }
    // The manager sets which bookmarks are there, listens to them and selects one through this.
    EncyclopediaBookMarks& Bookmarks() { return *_encyclopediaBookMarksManager; }
    // Fills the page of this type alone; the others are switched off with their old content.
    void ShowBlock(EncyclopediaBookMarksType type, const Item& item, int rare, int artefactUnique);

private:
    engine::Ref<engine::Text> _nameText, _descriptionText;
    engine::Ref<engine::Image> _icon;
    engine::Ref<StarsView> _starsView;
    engine::Ref<RareTextView> _rareView;
    engine::Ref<EncyclopediaRareBack> _rareBackView;
    engine::Ref<ArtefactDescriptionBlock> _artefactDescription;
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<EncyclopediaBookMarks> _encyclopediaBookMarksManager;
};

}  // namespace items
