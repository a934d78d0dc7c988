#include "engine/container/Container.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace chains {

// The badge of a button: how many things of its type he can learn now, or that somebody wants him to look.
class RedMarkUpdateComponent final : public engine::Component {
public:
    void Inject(engine::All<ISourceForRedMarks> sources) { _sources.assign(sources.begin(), sources.end()); }
    FIELDS(_myType, _redMarkView, _text)

private:
    void OnEnable() override {
        if (!std::exchange(_isListening, true)) {
            std::erase_if(_sources, [this](const ISourceForRedMarks* each) { return each->Type() != _myType; });
            for (ISourceForRedMarks* each : _sources) each->Listen({this, [this](RedMarkType, int) { Show(); }});
        }
        Show();
    }
    void Show() {
        int value = 0;
        for (const ISourceForRedMarks* each : _sources) value = std::max(value, each->GetValue());
        _redMarkView->SetActive(value > 0);
        if (value > 0) _text->SetText(value == 1 ? "!" : engine::ToText(value));
    }

    RedMarkType _myType = RedMarkType::Perks;
    engine::Ref<engine::SceneObject> _redMarkView;
    engine::Ref<engine::Text> _text;
    std::vector<ISourceForRedMarks*> _sources;
    bool _isListening = false;
};

}  // namespace chains

COMPONENT(chains::RedMarkUpdateComponent)
