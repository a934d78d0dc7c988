#pragma once
#include "game/ui/windows/WindowPrefab.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class ScrollView;
class Texture;
class TextureImage;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace ui {
class RedMarkerView;
class UISimpleButton;
}  // namespace ui

namespace worldmap {

// The large map: a picture under a finger, with the icons that lie on it. What is marked for long shows at the screen's
// edge while it lies beyond.
class UiLocationMapView final : public ui::AbstractWindowPrefab {
public:
    MEMBER_ENUM(Layer, Resources, FreeResources, Containers, Buildings, Npcs, Portal, Quest, Death, Player)
    struct Icon {
        engine::Vector2 Position;  // from the picture's middle, in units
        std::string Sprite;
        float Heading = 0;  // degrees
    };
    struct Actions {
        engine::Callback<> OnClose, OnMail, OnShop;  // one without a call has no button
    };

    FIELDS_AFTER(ui::AbstractWindowPrefab, _scroll, _background, _layers, _markerPrefab, _frame, _frameIndicatorPrefab,
                 _legend, _legendIcon, _legendOpen, _legendClosed, _close, _mail, _shop, _legendButton, _mailCount,
                 _locationName)
    void Listen(const Actions& actions);
    void Unlisten() override;

    void SetMap(std::shared_ptr<engine::Texture> texture);
    engine::Vector2 MapSize() const;  // in units
    void SetLocation(const std::string& nameKey);
    void SetMail(int unread);

    void AddMarkers(Layer layer, std::vector<Icon> icons);  // lower ones lie over higher ones
    void AddPersistentMarker(Layer layer, const Icon& icon);
    void ShowLayer(Layer layer, bool on);
    void SetMapCenter(engine::Vector2 position);
    void Clear();

private:
    engine::Image& Add(Layer layer, const Icon& icon);
    void UpdateFrameIndicators();
    void ToggleLegend();

    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<engine::TextureImage> _background;  // the scrolled content
    std::vector<engine::Ref<engine::SceneObject>> _layers;
    engine::Ref<engine::Image> _markerPrefab;

    struct Persistent {
        engine::Ref<engine::Image> Marker;
        engine::Ref<engine::Rectangle> Indicator;  // points to it; its "Icon" stays upright
    };
    std::vector<Persistent> _persistent;
    engine::Ref<engine::Rectangle> _frame;  // on its rounded edge the indicators sit
    engine::Ref<engine::Rectangle> _frameIndicatorPrefab;

    engine::Ref<engine::Rectangle> _legend;
    engine::Ref<engine::Transform> _legendIcon;
    engine::Vector2 _legendOpen, _legendClosed;
    bool _legendOpened = false;

    engine::Ref<ui::UISimpleButton> _close, _mail, _shop, _legendButton;
    engine::Ref<ui::RedMarkerView> _mailCount;
    engine::Ref<framework::TextLocalization> _locationName;
};

}  // namespace worldmap
