/*
 * Simulates loose bodies in Bullet, with one Bullet world, a Yard, for each space that is home to
 * some of them. A step finds out which bodies are loose, settles their homes, gives each a rigid
 * body and its speeds, hangs the joints, shows the solids nearby as kinematic bodies, advances the
 * yards and writes places and speeds back. Everything inside a yard is in its space's frame, so
 * what comes from the world is turned on the way in and out. What a step wrote is remembered, and
 * the next one tells by it who has moved a body since.
 */
#include "engine/physics/Dynamics.h"

#include "engine/physics/Body.h"
#include "engine/physics/BulletShapes.h"
#include "engine/physics/Character.h"
#include "engine/physics/PhysicsState.h"

#include <algorithm>

namespace engine::solids {

namespace {

constexpr float Teleported = 1;  // metres in a step: then it gives no push

// What decides who meets whom.
struct Kin {
    int Layer = 0;
    const SceneObject* Person = nullptr;
    const Body* Doll = nullptr;  // the top body of a ragdoll

    // Null stands for none, so two without a person or a doll aren't kin by that.
    bool Meets(const Kin& other) const {
        return Layers::MetBy(Layer).Has(other.Layer) && (!Person || Person != other.Person) &&
               (!Doll || Doll != other.Doll);
    }
};

// It stands in for Bullet's own test of groups and masks, so it has to repeat it. Each object in a
// yard needs its user pointer set to a Kin before it is added, since adding may already ask for
// pairs.
struct ByKin final : btOverlapFilterCallback {
    bool needBroadphaseCollision(btBroadphaseProxy* a, btBroadphaseProxy* b) const override {
        const auto kin = [](btBroadphaseProxy* proxy) {
            return static_cast<const Kin*>(static_cast<btCollisionObject*>(proxy->m_clientObject)->getUserPointer());
        };
        return (a->m_collisionFilterGroup & b->m_collisionFilterMask) &&
               (b->m_collisionFilterGroup & a->m_collisionFilterMask) && kin(a)->Meets(*kin(b));
    }
};

// Climbs from body to body for as long as there is a joint: hand, arm and chest all give the
// chest, if that has none. A jointed body with no body above it is its own top.
const Body* DollOf(const Body& body) {
    if (!body.Get<Joint>()) return &body;
    const SceneObject* above = body.Object().Parent();
    const Body* next = above ? above->GetAbove<Body>() : nullptr;
    return next ? DollOf(*next) : &body;
}

// What is scaled to nothing waits where it is.
bool IsLoose(const Body& body) {
    // The product is zero as soon as one axis is.
    const Vector3 scale = body.GetTransform().Scale();
    return body.Running() && !body.Kinematic() && !Gone(body) && scale.x * scale.y * scale.z != 0;
}

Pose PoseIn(const Transform& of, const Space& space) {
    // A space without a root has the world's frame. Below a root, or at it, the position comes
    // from the chain of transforms; anything else is seen from where the space is.
    const Pose world{of.Position(), of.Rotation()};
    if (!space.Root) return world;
    const Transform* above = &of;
    while (above && above != &space.Root->Of()) above = above->Parent();
    if (!above) return world.SeenFrom(space.At);  // it only lies there
    return {Spaces::FrameOf(of, space).Position(), space.At.Rotation.Inverse() * of.Rotation()};
}

// Wide enough for what rounding does on the way through transforms, or a body's own written place
// would pass for a move from outside. The squared length allows about 0.3 millimetres.
bool Alike(const Pose& a, const Pose& b) {
    return (a.Position - b.Position).SqrLength() < 1e-7f && Angle(a.Rotation, b.Rotation) < 0.02f;
}

int Depth(const Transform& transform) { return transform.Parent() ? Depth(*transform.Parent()) + 1 : 0; }

}  // namespace

// --- What Bullet is told ---

// A solid near loose bodies, which follows its collider.
struct Dynamics::Shown {
    // Bullet keeps a pointer to this. The map that holds it never moves its elements, so the
    // pointer stays good.
    Kin Of;
    solids::Shape Shape;
    Form Made;
    unsigned Version = 0;
    // Declared after the shape, so that it goes before the shape it points to.
    std::unique_ptr<btRigidBody> Rigid;
    btTransform Target;  // where it is at this step's end
    unsigned Seen = 0;   // the last step that needed it
};

// World points to the members above it, so they have to be declared first. Bodies counts the Loose
// that refer to this yard; Step drops it once there are none.
struct Dynamics::Yard {
    btDefaultCollisionConfiguration Config;
    btCollisionDispatcher Dispatcher{&Config};
    btDbvtBroadphase Pairs;
    btSequentialImpulseConstraintSolver Solver;
    btDiscreteDynamicsWorld World{&Dispatcher, &Pairs, &Solver, &Config};
    ByKin Filter;
    std::map<unsigned, Shown> All;  // by the serials of their entries
    int Bodies = 0;

    Yard() {
        Pairs.getOverlappingPairCache()->setOverlapFilterCallback(&Filter);
        // Push adds gravity itself, down in the world and only for bodies that want it.
        World.setGravity({0, 0, 0});
    }
    ~Yard() {
        // The members below World die before it does, and it must not be left with bodies that are
        // gone.
        for (auto& [serial, shown] : All) World.removeRigidBody(shown.Rigid.get());
    }
    void Advance(float seconds);
};

// Bit by bit: in one go, the corners and limbs of what falls get so deep into the ground that it falls through.
void Dynamics::Yard::Advance(float seconds) {
    const btCollisionObjectArray& all = World.getCollisionObjectArray();
    bool awake = false;
    // Shown solids are kept asleep by force, so only loose bodies count here.
    for (int i = 0; i < all.size() && !awake; ++i) awake = all[i]->isActive();
    if (!awake) return;
    constexpr int bits = 4;
    for (int bit = 0; bit < bits; ++bit) {
        // With 0 for the substeps Bullet makes one step of just this length: 0.02 seconds become
        // four of 0.005.
        World.stepSimulation(seconds / bits, 0);
        for (auto& [serial, shown] : All) {
            const btVector3 &speed = shown.Rigid->getLinearVelocity(), &spin = shown.Rigid->getAngularVelocity();
            // Bullet doesn't carry kinematic bodies along, so they are moved here, bit by bit like
            // the rest. After the last bit they are at their Target.
            if (speed.isZero() && spin.isZero()) continue;
            btTransform next;
            btTransformUtil::integrateTransform(shown.Rigid->getWorldTransform(), speed, spin, seconds / bits, next);
            shown.Rigid->setWorldTransform(next);
        }
    }
}

// A loose body as Bullet has it. Bullet's place is that of the centre of mass: Put multiplies by
// Center, WriteBack by its inverse. The rigid body points to Of and Whole in here, so a Loose must
// stay where it was made.
struct Dynamics::Loose {
    Yard& In;
    const Space& Home;
    Kin Of;
    std::vector<Form> Parts;  // in the body's frame
    std::vector<Shape> Shapes;
    btCompoundShape Whole;
    btTransform Center = btTransform::getIdentity();  // of its mass, in the body's frame
    float Mass = 0, Thickness = 1;
    std::unique_ptr<btRigidBody> Rigid;
    // How fast its space went at the last Push; needed when it changes to another.
    Vector3 HomeSpeed;
    Pose Written;     // as its transform was left
    Pose Local;       // and that in its parent's frame
    // No count is -1, so the first look around always wakes it.
    int Around = -1;  // so many solids are near

    Loose(Yard& yard, const Space& home) : In(yard), Home(home) { ++In.Bodies; }
    ~Loose() {
        --In.Bodies;
        In.World.removeRigidBody(Rigid.get());
    }
    void Build(const Body& body, const Pose& at);
    void Put(const Pose& at) {
        const btTransform place = To(at) * Center;
        Rigid->setWorldTransform(place);
        Rigid->setInterpolationWorldTransform(place);
        Rigid->activate(true);
        Written = at;
    }
};

void Dynamics::Loose::Build(const Body& body, const Pose& at) {
    Of = {body.Object().Layer(), nullptr, DollOf(body)};
    if (const Character* person = body.Object().GetAbove<Character>()) Of.Person = &person->Object();
    // Bullet takes a mass of 0 for something that never moves. Prepare compares with the same
    // lower limit.
    Mass = std::max(body.Mass(), 1e-3f);

    std::vector<btScalar> masses;
    float volume = 0;
    for (const Form& part : Parts) {
        const Shape& shape = Shapes.emplace_back(MakeShape(part, true));
        if (!shape.Is) continue;
        Whole.addChildShape(shape.At, shape.Is.get());
        // Something flat still gets a little, so the division by the volume below can't be by
        // zero.
        masses.push_back(std::max(shape.Volume, 1e-6f));
        volume += masses.back();
        const Vector3 size = solids::Around(part).Size;
        // The thinnest side of any part, and never more than 1. Brake measures by it.
        Thickness = std::min({Thickness, size.x, size.y, size.z});
    }
    btVector3 inertia(0.1f, 0.1f, 0.1f);  // of what has no shape
    if (!masses.empty()) {
        // Shared out by volume: with mass 6, parts of volume 1 and 2 get 2 and 4.
        for (btScalar& mass : masses) mass *= Mass / volume;
        Whole.calculatePrincipalAxisTransform(masses.data(), Center, inertia);
        // A body turns about its origin in Bullet, so the parts are moved until their centre of
        // mass lies there. The bounds are reckoned once, after the last.
        for (int i = 0; i < Whole.getNumChildShapes(); ++i)
            Whole.updateChildTransform(i, Center.inverse() * Whole.getChildTransform(i), false);
        Whole.recalculateLocalAabb();
    }
    btRigidBody::btRigidBodyConstructionInfo info(Mass, nullptr, &Whole, inertia);
    info.m_friction = 0.7f;
    info.m_rollingFriction = 0.01f;
    Rigid = std::make_unique<btRigidBody>(info);
    Rigid->setUserPointer(&Of);
    // Placed before it is added, so that it enters the world where it belongs.
    Put(at);
    In.World.addRigidBody(Rigid.get(), btBroadphaseProxy::DefaultFilter, btBroadphaseProxy::AllFilter);
}

// Refers to two Loose in one yard and takes its constraint out through Lower, so it has to go
// before either of them.
struct Dynamics::Hinge {
    Loose &Lower, &Upper;
    btConeTwistConstraint Is;
    Hinge(const Joint& joint, Loose& lower, Loose& upper);
    ~Hinge() { Lower.In.World.removeConstraint(&Is); }
};

namespace {

// The joint's axes as a turn: x about which it twists, z about which it swings.
Quaternion AxesOf(const Joint& joint) {
    const Vector3 x = joint.Axis.Normalized();
    // The swing axis needn't be square to the twist: what lies along x is taken off. With x (1, 0,
    // 0), a swing axis of (1, 0, 1) becomes (0, 0, 1).
    const Vector3 z = (joint.SwingAxis - x * Dot(joint.SwingAxis, x)).Normalized();
    return Quaternion::Look(z, Cross(z, x));
}

}  // namespace

Dynamics::Hinge::Hinge(const Joint& joint, Loose& lower, Loose& upper)
    : Lower(lower),
      Upper(upper),
      Is(*lower.Rigid, *upper.Rigid, btTransform::getIdentity(), btTransform::getIdentity()) {
    const Quaternion axes = AxesOf(joint), rest = joint.Rest.value_or(Quaternion());
    // Bullet's twist reaches equally far both ways, so the frame is turned to the middle of the
    // range. From -20 to 60 that is 20, with 40 to each side.
    const Quaternion middle = Quaternion::About(Vector3::Right(), (joint.TwistMin + joint.TwistMax) / 2);
    // They hang at the lower body's origin. Both places must be those of this step, as Prepare
    // leaves them.
    const Pose inLower{{}, axes}, inUpper{upper.Written.In(lower.Written.Position), rest * axes * middle};
    Is.setFrames(lower.Center.inverse() * To(inLower), upper.Center.inverse() * To(inUpper));
    Is.setLimit(joint.Swing * ToRadians, joint.Swing2 * ToRadians, (joint.TwistMax - joint.TwistMin) / 2 * ToRadians, 1,
                0.1f, 1);
    // With true, the two don't collide with each other.
    lower.In.World.addConstraint(&Is, true);
}

// --- A step ---

Dynamics::Dynamics(Spaces& spaces) : _spaces(spaces) {}
Dynamics::~Dynamics() {
    // A hinge reaches its yard through a Loose, and a Loose takes itself out of its yard, so each
    // has to go while the next still stands.
    _hinges.clear();
    _loose.clear();
}

void Dynamics::Leave(Body& body) {
    std::erase(_bodies, &body);
    // The list outlives the step that filled it.
    std::erase(_falling, &body);
    _rides.erase(&body);
    Forget(body);
}

void Dynamics::Leave(Joint& joint) {
    std::erase(_joints, &joint);
    _hinges.erase(&joint);
}

void Dynamics::Forget(const Body& body) {
    const auto found = _loose.find(&body);
    if (found == _loose.end()) return;
    // Hinges first, as they refer to what goes. The speeds are kept in the Body, so one made anew
    // goes on with them.
    std::erase_if(_hinges, [&](auto& each) {
        return &each.second->Lower == found->second.get() || &each.second->Upper == found->second.get();
    });
    _loose.erase(found);
}

void Dynamics::Step(float seconds) {
    ++_step;
    _falling.clear();
    for (Body* body : _bodies) {
        if (IsLoose(*body))
            _falling.push_back(body);
        else
            Forget(*body);
    }
    _spaces.Now();
    if (_falling.empty()) {
        // Each body has been forgotten by now, so nothing refers to a yard any more.
        _yards.clear();
        _spaces.Rest();
        return;
    }
    // Carry and WriteBack rely on this order: a parent placed after its child would take the child
    // along.
    std::stable_sort(_falling.begin(), _falling.end(),
                     [](Body* a, Body* b) { return Depth(a->GetTransform()) < Depth(b->GetTransform()); });
    // A ride outlasts a short hop: touched in step 100, it holds through step 110.
    std::erase_if(_rides, [&](const auto& each) { return _step - each.second.Touched > 10; });
    Carry();
    // Carry may have moved transforms, and the forms are read next.
    _spaces.Now();
    // Three rounds, not one: a hinge needs both its bodies, and ShowAround has to know which
    // bodies the yard already has, or it would show them as solids too.
    for (Body* body : _falling) Push(*body, Prepare(*body), seconds);
    for (Joint* joint : _joints) Hang(*joint);
    for (Body* body : _falling) ShowAround(*body, *_loose.at(body), seconds);
    for (auto& [space, yard] : _yards) {
        // What no body came near in this step leaves the yard.
        std::erase_if(yard->All, [&](auto& each) {
            if (each.second.Seen == _step) return false;
            yard->World.removeRigidBody(each.second.Rigid.get());
            return true;
        });
        yard->Advance(seconds);
    }
    WriteBack();
    std::erase_if(_yards, [](auto& each) { return each.second->Bodies == 0; });
    _spaces.Rest();
}

// What carries a loose body becomes a space, or its floor would throw up what rises with it anyway.
const Space& Dynamics::HomeOf(const Body& body) {
    // Asked for by the top of the doll, so that all its bones change over together; a hinge can't
    // reach from one yard into another.
    if (const auto ride = _rides.find(DollOf(body)); ride != _rides.end()) return *ride->second.On;
    const Transform& transform = body.GetTransform();
    const auto known = _loose.find(&body);
    const Space& home = _spaces.SpaceOf(transform.Parent());
    // A body that is where it was left stays at home, and so does one whose local place was
    // written, as it was only put elsewhere. If the local place is the same but the one in the
    // space isn't, something above has moved, and that becomes the home.
    if (known == _loose.end() || Alike(PoseIn(transform, home), known->second->Written)) return home;
    if (!Alike({transform.LocalPosition(), transform.LocalRotation()}, known->second->Local)) return home;
    return _spaces.SpaceThatMoved(transform.Parent());
}

// Its body in Bullet, made anew when its colliders, its mass or its space are others.
Dynamics::Loose& Dynamics::Prepare(Body& body) {
    const Space& home = HomeOf(body);
    Pose at = PoseIn(body.GetTransform(), home);
    std::vector<Form> parts;
    if (const Node* node = _spaces.Find(body.GetTransform())) Gather(body, *node, parts);

    const auto known = _loose.find(&body);
    if (known != _loose.end()) {
        Loose& loose = *known->second;
        const bool same = &loose.Home == &home && loose.Mass == std::max(body.Mass(), 1e-3f) &&
                          std::equal(parts.begin(), parts.end(), loose.Parts.begin(), loose.Parts.end(),
                                     [](const Form& a, const Form& b) { return Alike(a, b); });
        if (same) {
            // Put elsewhere from outside: it keeps its rigid body and is only moved.
            if (!Alike(at, loose.Written)) loose.Put(at);
            return loose;
        }
        if (&loose.Home != &home) {
            const auto ride = _rides.find(DollOf(body));
            const bool boards = ride != _rides.end();
            // Velocity is told relative to the home, so the difference of the two speeds is added.
            // At rest in a space that does 10, it leaves with 10 for one that stands.
            body._velocity += loose.HomeSpeed - (boards ? ride->second.Speed : home.Speed);
            if (boards && !loose.Home.Root)
                at = loose.Written.SeenFrom(home.Before);  // what it lies on has flown on since
        }
        Forget(body);
    }
    auto& yard = _yards[&home];
    if (!yard) yard = std::make_unique<Yard>();
    auto& loose = _loose[&body] = std::make_unique<Loose>(*yard, home);
    // Build reads the parts, so they come first.
    loose->Parts = std::move(parts);
    loose->Build(body, at);
    return *loose;
}

// What touches something that flies lives on in its space.
void Dynamics::Board(const Body& body, const Loose& loose, const Entry& entry, const Pose& space) {
    // Only a space with a root gives rides, and not the one its parent is in anyway.
    if (!entry.In->Root || entry.Walks || entry.In == &_spaces.SpaceOf(body.GetTransform().Parent())) return;
    const Pose at = loose.Written.SeenFrom(space);
    // Needs Show to have put the solid into the yard before; at() throws otherwise.
    const Vector3 speed = From(loose.In.All.at(entry.Serial).Rigid->getLinearVelocity());
    for (const Form& part : loose.Parts)
        if (Overlap(Grown(part, 0.02f), at, entry.Form))
            _rides[DollOf(body)] = {entry.In, _step, loose.HomeSpeed + loose.Home.At.Rotation * speed};
}

void Dynamics::Gather(const Body& body, const Node& node, std::vector<Form>& parts) {
    // All nodes below are walked, and the test of the owner leaves out what belongs to another
    // body further down.
    for (Entry* entry : node.Entries)
        if (!entry->Of.Trigger() && !entry->Walks && _spaces.OwnersOf(*entry).Body == &body)
            parts.push_back(Seen(entry->Form, PoseIn(body.GetTransform(), *entry->In)));
    for (const Node* below : node.Below) Gather(body, *below, parts);
}

void Dynamics::Push(Body& body, Loose& loose, float seconds) {
    btRigidBody& rigid = *loose.Rigid;
    const Quaternion in = loose.Home.At.Rotation.Inverse();
    loose.HomeSpeed = loose.Home.Speed;
    const bool pushed = body._impulse != Vector3{} || body._boost != Vector3{} || body._spinImpulse != Vector3{};
    // WriteBack leaves both velocities equal, so a difference means that someone has set a new
    // one. Without that or an impulse, a sleeping body sleeps on, and nothing waiting is lost by
    // returning below.
    if (pushed || (body._velocity - body._known).SqrLength() > 0) rigid.activate(true);
    if (!rigid.isActive()) return;

    // Each is emptied as it is taken, so it counts once. A boost is speed as it is, an impulse is
    // divided by the mass: 10 on a mass of 5 adds 2.
    Vector3 velocity = body._velocity + std::exchange(body._boost, {}) + std::exchange(body._impulse, {}) / loose.Mass;
    if (body._gravity) velocity.y -= Physics::Gravity * seconds;
    // Never below 0, or strong drag over a long step would turn the motion round. Drag 2 over 0.02
    // seconds leaves 0.96 of it.
    velocity *= std::max(0.f, 1 - body._drag * seconds);
    rigid.setLinearVelocity(To(loose.Home.Root ? in * velocity : velocity));
    rigid.setAngularVelocity(To(in * (body._spin * std::max(0.f, 1 - body._spinDrag * seconds))));
    rigid.applyTorqueImpulse(To(in * std::exchange(body._spinImpulse, {})));
}

void Dynamics::Hang(Joint& joint) {
    const Body* lower = joint.Get<Body>();
    const SceneObject* above = joint.Object().Parent();
    const Body* upper = above ? above->GetAbove<Body>() : nullptr;
    const auto one = _loose.find(lower), other = _loose.find(upper);
    // Both have to be loose and in one yard. With no body above, the search is for null and finds
    // none.
    if (one == _loose.end() || other == _loose.end() || &one->second->In != &other->second->In) {
        _hinges.erase(&joint);
        return;
    }
    auto& hinge = _hinges[&joint];
    if (!hinge) hinge = std::make_unique<Hinge>(joint, *one->second, *other->second);
}

// Everything solid that a loose body may meet in this step. What moves or goes wakes it.
void Dynamics::ShowAround(const Body& body, Loose& loose, float seconds) {
    btVector3 low, high;
    loose.Rigid->getAabb(low, high);
    Bounds near = Bounds::Between(From(low), From(high));
    // The size covers both sides, so each gets 0.1 and the whole way of the step: at speed 10 over
    // 0.02 seconds, 0.3.
    near.Size += Vector3::One() * (0.2f + 2 * loose.Rigid->getLinearVelocity().length() * seconds);

    // More than half its thinnest side in one step could take it past something thin between two
    // looks.
    const bool fast = loose.Rigid->getLinearVelocity().length() * seconds > loose.Thickness / 2;
    bool moves = false;
    int around = 0;
    for (const Space* space : _spaces.All()) {
        const bool home = space == &loose.Home;
        // First the body's home as the other space sees it, to bring the bounds there; then that
        // space as the home sees it, now and a step ago.
        const Pose from = home ? Pose{} : loose.Home.At.SeenFrom(space->At);
        const Pose now = home ? Pose{} : space->At.SeenFrom(loose.Home.At);
        const Pose before = home ? Pose{} : space->Before.SeenFrom(loose.Home.Before);
        float share = 1;
        space->Tree.Each(BeamOf(home ? near : near.Moved(from.ToMatrix()), {}, share),
                         [&](const BoundsTree::Leaf& leaf) {
                             Entry& entry = *static_cast<Entry*>(leaf.data);
                             if (entry.Of.Trigger() || Gone(entry.Of)) return;
                             const auto own = _loose.find(_spaces.OwnersOf(entry).Body);
                             // One that is loose in another yard is shown here like any solid.
                             if (own != _loose.end() && &own->second->In == &loose.In)
                                 return;  // Bullet knows it itself
                             moves |= Show(loose.In, entry, now, before, seconds);
                             Board(body, loose, entry, now);
                             if (fast) Brake(loose, entry, now, seconds);
                             ++around;
                         });
    }
    // A different count wakes it as well, or a sleeper would hang in the air once its floor is
    // gone.
    if (around != std::exchange(loose.Around, around) || moves) loose.Rigid->activate(true);
}

// What would be through a thin solid within this step comes just up to it. One that tumbles may have a corner in it
// already: the way begins a little behind.
void Dynamics::Brake(Loose& loose, const Entry& entry, const Pose& space, float seconds) {
    const Vector3 velocity = From(loose.Rigid->getLinearVelocity());
    // Called only for fast bodies, so the length isn't zero here or in the division below.
    const float length = velocity.Length() * seconds, behind = loose.Thickness / 2;
    const Way way{space.Rotation.Inverse() * velocity.Normalized(), length + behind};
    Pose from = loose.Written.SeenFrom(space);
    from.Position -= way.Direction * behind;
    for (const Form& part : loose.Parts) {
        auto touch = Sweep(part, from, way, entry.Form);
        // Already touching at the start, the whole part can't tell where the way is blocked, so a
        // line from its middle is tried.
        if (touch && touch->Inside)  // its middle at least stays out
            touch = Cast(from.Out(solids::Around(part).Center), way, entry.Form);
        if (!touch) continue;
        const Vector3 normal = space.Rotation * touch->Normal;
        const float closing = -Dot(velocity, normal), left = std::max(touch->Distance - behind, 0.f);
        // Takes off only speed into the surface; what goes along it stays. With a length of 0.4
        // and 0.2 left, half the closing speed remains.
        loose.Rigid->setLinearVelocity(To(velocity + normal * (closing * (1 - left / length))));
        return;
    }
}

// Whether it moves. Bullet gets it where it comes from, with the speed that brings it here.
bool Dynamics::Show(Yard& yard, Entry& entry, const Pose& now, const Pose& before, float seconds) {
    Shown& shown = yard.All[entry.Serial];
    // Several bodies may ask for one solid in a step. The first call does the work, later ones
    // just answer.
    if (std::exchange(shown.Seen, _step) == _step) return shown.Rigid->getLinearVelocity().length2() > 0;

    const bool fresh = !shown.Rigid;
    if (fresh || shown.Version != entry.Version) {
        Shape shape = MakeShape(entry.Form, false);
        // A form that only lies elsewhere keeps its shape and its rigid body. Otherwise the body
        // leaves the world before its shape is replaced, and a new one is made below.
        if (!fresh && SameSize(entry.Form, shown.Made)) {
            shown.Shape.At = shape.At;
        } else {
            if (shown.Rigid) yard.World.removeRigidBody(shown.Rigid.get());
            shown.Shape = std::move(shape);
            shown.Rigid.reset();
        }
        shown.Made = entry.Form;
        shown.Version = entry.Version;
    }
    // One just shown comes from where it was a step ago, any other from where the last step meant
    // it to end.
    const btTransform to = To(now) * shown.Shape.At, from = fresh ? To(before) * shown.Shape.At : shown.Target;
    shown.Target = to;
    if (!shown.Rigid) {
        const Owners& owners = _spaces.OwnersOf(entry);
        shown.Of = {entry.Of.Object().Layer(), owners.Person, nullptr};
        btRigidBody::btRigidBodyConstructionInfo info(0, nullptr, shown.Shape.Is.get());
        info.m_friction = 0.7f;
        shown.Rigid = std::make_unique<btRigidBody>(info);
        shown.Rigid->setUserPointer(&shown.Of);
        shown.Rigid->setCollisionFlags(btCollisionObject::CF_KINEMATIC_OBJECT);
        shown.Rigid->forceActivationState(ISLAND_SLEEPING);  // then Bullet leaves its speed alone
        shown.Rigid->setWorldTransform(from);
        // Its mask holds only the group of loose bodies, so shown solids make no pairs among
        // themselves.
        yard.World.addRigidBody(shown.Rigid.get(), btBroadphaseProxy::KinematicFilter,
                                btBroadphaseProxy::DefaultFilter);
    }
    btVector3 speed(0, 0, 0), spin(0, 0, 0);
    const float way = (to.getOrigin() - from.getOrigin()).length();
    // A metre or more in one step is a jump: it is set down at the end without speed. A hundredth
    // of a millimetre counts as standing still.
    const bool moves =
        way < Teleported && (way > 1e-5f || from.getRotation().angleShortestPath(to.getRotation()) > 1e-3f);
    if (moves) btTransformUtil::calculateVelocity(from, to, seconds, speed, spin);
    shown.Rigid->setWorldTransform(moves ? from : to);
    shown.Rigid->setLinearVelocity(speed);
    shown.Rigid->setAngularVelocity(spin);
    return moves;
}

// Parents first: a ragdoll's bones hang on each other.
void Dynamics::WriteBack() {
    for (Body* body : _falling) {
        Loose& each = *_loose.at(body);
        const Pose& home = each.Home.At;
        Transform& transform = body->GetTransform();
        const Pose at = From(each.Rigid->getWorldTransform() * each.Center.inverse());
        // What rests isn't written, so its transform keeps its exact values.
        if (!Alike(at, PoseIn(transform, each.Home)))
            transform.SetPlace(home.Out(at.Position), home.Rotation * at.Rotation);
        // Read back from the transform, not taken from Bullet, so that the next step compares with
        // what the transform really holds.
        each.Written = PoseIn(transform, each.Home);
        each.Local = {transform.LocalPosition(), transform.LocalRotation()};
        const Vector3 velocity = From(each.Rigid->getLinearVelocity());
        body->_velocity = body->_known = each.Home.Root ? home.Rotation * velocity : velocity;
        body->_spin = home.Rotation * From(each.Rigid->getAngularVelocity());
    }
}

// Without the space that it was in, a body starts afresh.
void Dynamics::ForgetGoneSpaces() {
    const std::vector<Space*>& spaces = _spaces.Now();
    // Compares addresses only: the space behind one may no longer exist.
    const auto gone = [&](const Space* space) { return std::count(spaces.begin(), spaces.end(), space) == 0; };
    std::erase_if(_rides, [&](const auto& each) { return gone(each.second.On); });
    for (const Body* body : _falling)
        if (const auto found = _loose.find(body); found != _loose.end() && gone(&found->second->Home)) Forget(*body);
}

void Dynamics::Carry() {
    ForgetGoneSpaces();
    if (_rides.empty()) return;
    for (Body* body : _falling) {
        const auto found = _loose.find(body);
        // Only riders need this: their transforms needn't hang below the space that carries them,
        // so they stay behind when it moves.
        if (found == _loose.end() || !_rides.contains(DollOf(*body))) continue;
        Loose& loose = *found->second;
        Transform& transform = body->GetTransform();
        const bool written = !Alike({transform.LocalPosition(), transform.LocalRotation()}, loose.Local);
        // One written from outside stays where it was put. Bones whose parent was just carried are
        // in place already.
        if (written || Alike(PoseIn(transform, loose.Home), loose.Written)) continue;
        const Pose& home = loose.Home.At;
        transform.SetPlace(home.Out(loose.Written.Position), home.Rotation * loose.Written.Rotation);
        // Or this move would look like one from outside.
        loose.Local = {transform.LocalPosition(), transform.LocalRotation()};
    }
}

}  // namespace engine::solids
