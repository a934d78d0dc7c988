#pragma once
// The places that objects belong to, read from content/scenes. Loads end at a frame's start, never inside the call.

#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class Container;

class Scene final : public Trackable {
public:
    const std::string& Name() const { return _name; }
    std::vector<SceneObject*> Roots() const;  // top objects in authored order, without those being destroyed
    bool Leaving() const { return _leaving; }

private:
    friend class SceneObject;
    friend class Scenes;
    friend class Transform;
    friend class Trees;
    friend class World;
    explicit Scene(std::string name) : _name(std::move(name)) {}
    std::string _name;
    std::vector<Transform*> _roots;
    bool _leaving = false, _asleep = false;  // asleep: nothing in it is ever active
};

enum class LoadMode { Replace, Add };

// A load or an unload that runs. An unknown scene ends as failed.
class SceneLoad final : public Trackable {
public:
    float Progress() const { return _progress; }
    bool Done() const { return _done; }
    bool Failed() const { return _failed; }
    void AllowActivation(bool allowed) { _allowed = allowed; }  // until then the old scene lives on

private:
    friend class Scenes;
    float _progress = 0;
    bool _done = false, _failed = false, _allowed = true;
};

class Scenes final : public System {
public:
    explicit Scenes(World& world);
    ~Scenes() override;

    std::shared_ptr<SceneLoad> Load(const std::string& name, LoadMode mode = LoadMode::Replace);
    std::shared_ptr<SceneLoad> Unload(const std::string& name);  // the oldest of that name
    std::shared_ptr<SceneLoad> Unload(Scene& scene);

    std::vector<Scene*> All() const;  // oldest first; several may share a name
    Scene* Find(std::string_view name) const;
    Scene& Active() const;  // where new objects without parent belong; when it goes, the oldest takes its place
    void SetActive(Scene& scene);
    void Move(SceneObject& top, Scene& to);

    Signal<Scene&, LoadMode> Loaded;  // its objects are awake, but nothing of it is initialized or started
    Signal<> Leaving;                 // all scenes end now; everything of theirs still lives
    Signal<Scene&> Unloaded;          // its objects are gone, its name can still be read

    // For the program. Project and first scene come at once, and their services are initialized as one list.
    void Start(Container& project, const std::string& scene);
    void Stop();  // as if the last scene had been replaced by none; what still loads is dropped

    void BeginFrame() override;
    int Order() const override { return -1000; }

private:
    struct Job;
    void Advance(Job& job);
    void Fail(Job& job, const std::string& why);
    void Open(Job& job);
    void Build(Job& job, std::size_t count);
    void Activate(Job& job, std::vector<Container*> fresh);
    void Install(const std::vector<SceneObject*>& objects, Container& container);
    void Discard(Job& job);
    void Clear();
    void EndObjects(Scene& scene);
    void End(Scene& scene);

    Container* _project = nullptr;
    std::unique_ptr<Container> _container;  // of the last scene that replaced the others
    std::vector<std::unique_ptr<Job>> _jobs;
};

}  // namespace engine
