#include "engine/container/Container.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"

#include <vector>

namespace chains {

// The badge of a button: how many things of its type he can learn now.
class RedMarkUpdateComponent final : public engine::Component {
public:
    void Inject(engine::All<ISourceForRedMarks> sources) { _sources.assign(sources.begin(), sources.end()); }
    FIELDS(_myType, _redMarkView, _text)

private:
    void OnEnable() override {
        if (!_mySource) ChooseMySource();
        if (_mySource) Show(_mySource->GetValue());
    }
    void ChooseMySource() {
        for (ISourceForRedMarks* each : _sources) {
            if (each->Type() != _myType) continue;
            _mySource = each;
            return each->Listen({this, [this](RedMarkType type, int value) {
                                     if (type == _myType) Show(value);
                                 }});
        }
    }
    void Show(int value) {
        _redMarkView->SetActive(value > 0);
        if (value > 0) _text->SetText(value == 1 ? "!" : engine::ToText(value));
    }

    RedMarkType _myType = RedMarkType::Perks;
    engine::Ref<engine::SceneObject> _redMarkView;
    engine::Ref<engine::Text> _text;
    std::vector<ISourceForRedMarks*> _sources;
    ISourceForRedMarks* _mySource = nullptr;
};

}  // namespace chains

COMPONENT(chains::RedMarkUpdateComponent)
