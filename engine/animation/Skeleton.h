#pragma once
// The bones of one kind of figure and how its parts grow on them, read from content/figures/NAME.json. Shared.

#include "engine/core/Maths.h"
#include "engine/shapes/Recipe.h"

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace engine {

struct Bone {
    std::string Name;
    int Parent = -1;  // always earlier in the list
    Vector3 At;       // at rest, in the figure's space
    Quaternion Turn;  // likewise
    Vector3 LocalAt;  // in the parent's
    Quaternion LocalTurn;
    int Moves = -1;  // its number among the bones that motions also shift; -1 for those that only turn

    // How far it may turn from rest: degrees about each of Axes, which lie in its own frame. A knee or elbow bends about
    // the first.
    Quaternion Axes;
    Vector3 Least, Most;
    bool Hinge = false;
    Vector3 Turned(Quaternion localTurn) const;   // how far that is from rest, about each of Axes
    Quaternion Held(Quaternion localTurn) const;  // the nearest turn that the bone allows
};

// An arm or leg that motions lead by its end: two bones of fixed length and what they carry.
struct Limb {
    static constexpr float MostFolded = 155;  // degrees from straight

    std::string Name;
    int Upper, Lower, End;
    int Roll = -1;        // takes half of the end's roll, so that skin doesn't wring
    Vector3 Bend;         // where the middle joint points, in the space of Within
    int Within = -1;      // the bone in whose space the end is led; -1: the figure's
    Vector2 Sole;         // how far the foot reaches ahead of and behind its ankle
    bool Hand = false;    // goes on straight from the arm unless it is turned
    Quaternion Straight;  // from the end as it is at rest to one that points ahead with its thumb up
    Vector3 Axis;         // about which the middle joint folds, at rest
};

class Skeleton {
public:
    static std::shared_ptr<const Skeleton> Get(const std::string& kind);
    explicit Skeleton(Recipe text);

    const std::vector<Bone>& Bones() const { return _bones; }
    const std::vector<Limb>& Limbs() const { return _limbs; }
    int Find(std::string_view name) const;  // -1 when absent
    float Front() const { return _front; }  // degrees from forward to where the figure looks
    const Recipe& Text() const { return _text; }

private:
    void ReadBones();
    void ReadLimb(const std::string& name, const Recipe& limb, bool mirrored);
    void MakeHinge(Limb& limb);
    Recipe _text;
    std::vector<Bone> _bones;
    std::vector<Limb> _limbs;
    std::unordered_map<std::string, int> _numbers;
    float _front = 0;
};

// "HandR" is mirrored as "HandL"; a name without a side has none.
std::string OtherSide(std::string_view name);
inline Vector3 MirrorPlace(Vector3 at) { return {-at.x, at.y, at.z}; }
inline Vector3 MirrorTurn(Vector3 degrees) { return {degrees.x, -degrees.y, -degrees.z}; }
inline Quaternion Mirror(Quaternion turn) { return {turn.x, -turn.y, -turn.z, turn.w}; }

}  // namespace engine
