#include "game/app/dormant/TestMessage.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace app {

void TestMessage::Start() {
    std::string words;
    for (int i = 0; i < 9; ++i) words += "!TEST BUILD! ";
    _text->SetText(words);
    if (!Object().Parent()) Object().SurviveScenes();
}

}  // namespace app

COMPONENT(app::TestMessage)
