#include "engine/animation/Skeleton.h"

#include "engine/shapes/Workshop.h"

#include <map>
#include <mutex>

namespace engine {

std::string OtherSide(std::string_view name) {
    if (name.empty() || (name.back() != 'R' && name.back() != 'L')) return {};
    std::string other(name);
    other.back() = name.back() == 'R' ? 'L' : 'R';
    return other;
}

std::shared_ptr<const Skeleton> Skeleton::Get(const std::string& kind) {
    static std::mutex mutex;
    static std::map<std::string, std::shared_ptr<const Skeleton>> known;  // content never changes in a run
    const std::lock_guard lock(mutex);
    auto [place, fresh] = known.try_emplace(kind);
    if (fresh)
        if (auto text = workshop::Read("figures", kind))
            place->second = std::make_shared<Skeleton>(Recipe::Parse(*text, "figures/" + kind));
    return place->second;
}

Skeleton::Skeleton(Recipe text) : _text(std::move(text)) {
    _front = _text["front"].Float();
    auto add = [&](std::string name, std::string_view parent, Vector3 at, Quaternion turn, bool moves) {
        Bone bone{std::move(name), Find(parent), at, turn, at, turn, moves ? _moving++ : -1};
        if (bone.Parent >= 0) {
            const Bone& above = _bones[bone.Parent];
            bone.LocalAt = above.Turn.Inverse() * (at - above.At);
            bone.LocalTurn = above.Turn.Inverse() * turn;
        }
        _numbers[bone.Name] = static_cast<int>(_bones.size());
        _bones.push_back(std::move(bone));
    };
    for (auto& [name, bone] : _text["bones"].Members()) {
        const std::string parent = bone["under"].String(), twin = OtherSide(name), above = OtherSide(parent);
        const Vector3 at = bone["at"].Vector();
        const Recipe& facing = bone["facing"];  // forward and up
        const Quaternion turn = facing ? Quaternion::Look(facing[0].Vector(), facing[1].Vector(Vector3::Up()))
                                       : Quaternion::Euler(bone["turn"].Vector());
        const bool moves = bone["moves"].Bool();
        add(name, parent, at, turn, moves);
        if (!twin.empty()) add(twin, above.empty() ? parent : above, MirrorPlace(at), Mirror(turn), moves);
    }
    for (auto& [name, limb] : _text["limbs"].Members())
        for (const bool mirrored : {false, true}) {
            auto bone = [&](const Recipe& name) {
                const std::string other = OtherSide(name.String());
                return Find(mirrored && !other.empty() ? other : name.String());
            };
            const Recipe& chain = limb["bones"];
            const Vector3 bend = limb["bend"].Vector(Vector3::Forward());
            if (mirrored && OtherSide(name).empty()) continue;
            const Recipe& hand = limb["hand"];  // where its fingers and thumb point at rest
            Quaternion straight =
                hand ? Quaternion::Look(hand[0].Vector(), hand[1].Vector(Vector3::Up())).Inverse() : Quaternion();
            if (mirrored) straight = Mirror(straight);
            _limbs.push_back({mirrored ? OtherSide(name) : name, bone(chain[0]), bone(chain[1]), bone(chain[2]),
                              bone(limb["roll"]), mirrored ? MirrorPlace(bend) : bend, bone(limb["within"]),
                              limb["sole"].Pair({0.13f, 0.05f}), bool(hand), straight});
        }
}

int Skeleton::Find(std::string_view name) const {
    const auto found = _numbers.find(std::string(name));
    return found == _numbers.end() ? -1 : found->second;
}

}  // namespace engine
