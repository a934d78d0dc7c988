#pragma once
#include "engine/container/Requests.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/preview/INewBuildPreview.h"

namespace engine {
class Clock;
class Resources;
class Scenes;
}  // namespace engine
namespace player {
struct ISkinsDataService;
}
namespace stations {
class ExtractorEfficiencyManager;
}
namespace world {
struct ILookAt;
}

namespace building {

class INewBuildHelper;
class LimitsManager;
class NewBuildPreviewHelper;
class NewBuildPreviewView;
class NewBuildSettings;
class PreviewRayCaster;
class TransformBinding;

struct NewBuildPreviewNeeds {
    using FromContainer = void;
    NewConstructions& _constructions;
    NewBuildSettings& _settings;
    NewBuildPreviewHelper& _helper;
    PreviewRayCaster& _caster;
    LimitsManager& _limitsManager;
    TransformBinding& _transformBinding;
    stations::ExtractorEfficiencyManager& _extractorEfficiencyManager;
    player::ISkinsDataService& _skinsData;
    world::ILookAt& _lookAt;
    engine::Container& _container;
    engine::Scenes& _scenes;
    engine::Resources& _resources;
    engine::Clock& _clock;
};

class NewBuildPreviewManager final : public engine::Implements<INewBuildPreview>, NewBuildPreviewNeeds {
public:
    explicit NewBuildPreviewManager(NewBuildPreviewNeeds needs) : NewBuildPreviewNeeds(needs) {}

    void SetConstructionSource(IConstructionSource& source) override { _constructionSource = &source; }
    void SetView(NewBuildKey key) override;
    void Show(const std::string& uid, bool alwaysWrong) override;
    void SetSkin(const std::string& skin) override;
    void Hide() override;
    void Rotate() override;
    void RotateStep() override;
    void FaceHim() override { _indexAngle = 0; }
    bool IsPreviewRight() const override { return _isRight && _view; }
    bool Settle() override;
    NewBuildValue GetPreview() const override;
    void Tick() override;

private:
    void CreateView();
    bool IsOblong() const;
    engine::Vector3 Size() const;  // of the piece as it is turned
    void FollowHim();
    void HoldStill(engine::Vector3& hit);
    void Aim(engine::Vector3 at);
    void Check();

    IConstructionSource* _constructionSource = nullptr;
    engine::Ref<NewBuildPreviewView> _view;
    INewBuildHelper* _placer = nullptr;   // the helper of the piece that is shown; none: nothing is
    NewConstructionsValue _construction;  // what is shown
    engine::Vector3 _aim, _hit;           // where he looks, and the place that follows from it
    engine::Vector3 _rightAim;            // the latest with a right place, and when that was
    double _rightAt = -1;
    float _angle = 0, _lastX = 0;
    int _indexAngle = 0;  // among those that the piece may have
    std::string _currentSkin;
    bool _isRight = false, _isAlwaysWrong = false;
    bool _isStruck = false;  // the hammer is falling
    bool _facesHim = false;  // until he turns it
    double _rotatedAt = 0;
};

}  // namespace building
