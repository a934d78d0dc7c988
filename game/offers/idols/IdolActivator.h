#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <string>

namespace engine {
class Animator;
class AudioClip;
}  // namespace engine

namespace offers {

// On a figure that stands in a place from the start. The story makes an idol of it.
class IdolActivator final : public engine::Component {
public:
    FIELDS(_uid, _idolUid, _openAudioClip, _animator, _effect, _sight)
    const std::string& Uid() const { return _uid; }
    void Activate();    // now it can be taken
    void Deactivate();  // a mere figure again

private:
    std::string _uid, _idolUid;
    std::shared_ptr<engine::AudioClip> _openAudioClip;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::SceneObject> _effect, _sight;  // that it can be taken; what it still waits for
};

}  // namespace offers
