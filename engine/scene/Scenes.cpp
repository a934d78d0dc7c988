#include "engine/scene/Scenes.h"

#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Log.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Lists.h"
#include "engine/scene/TemplateText.h"
#include "engine/scene/Trees.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

std::vector<SceneObject*> Scene::Roots() const {
    std::vector<SceneObject*> roots;
    for (Transform* top : _roots)
        if (!top->Object().Dying()) roots.push_back(&top->Object());
    return roots;
}

// A load builds its objects over some frames, asleep in a scene of their own, and then takes the old one's place.
struct Scenes::Job {
    std::shared_ptr<SceneLoad> load = std::make_shared<SceneLoad>();
    std::string name;
    LoadMode mode = LoadMode::Replace;
    bool unload = false;
    std::optional<Ref<Scene>> unloaded{};  // the very one that is meant, among those of its name

    std::unique_ptr<Scene> scene{};
    std::unique_ptr<TemplateText> text{};
    Ref<SceneObject> installers{};
    std::vector<std::pair<std::string, const TemplateText::Node*>> objects{};
    std::size_t built = 0;
};

Scenes::Scenes(World& world) : System(world) {}
Scenes::~Scenes() = default;

std::shared_ptr<SceneLoad> Scenes::Load(const std::string& name, LoadMode mode) {
    auto& job = _jobs.emplace_back(new Job{.name = name, .mode = mode});
    return job->load;
}

std::shared_ptr<SceneLoad> Scenes::Unload(const std::string& name) {
    auto& job = _jobs.emplace_back(new Job{.name = name, .unload = true});
    return job->load;
}

std::shared_ptr<SceneLoad> Scenes::Unload(Scene& scene) {
    auto& job = _jobs.emplace_back(new Job{.name = scene.Name(), .unload = true, .unloaded = &scene});
    return job->load;
}

std::vector<Scene*> Scenes::All() const {
    std::vector<Scene*> all;
    for (auto& scene : GetWorld()._lists->scenes) all.push_back(scene.get());
    return all;
}

Scene* Scenes::Find(std::string_view name) const {
    for (Scene* scene : All())
        if (scene->Name() == name) return scene;
    return nullptr;
}

Scene& Scenes::Active() const { return *GetWorld()._lists->active; }
void Scenes::SetActive(Scene& scene) { GetWorld()._lists->active = &scene; }
void Scenes::Move(SceneObject& top, Scene& to) {
    if (top.Parent()) return LogWarning("only an object without parent moves to another scene: " + top.Path());
    GetWorld().MoveTo(to, top);
}

void Scenes::BeginFrame() {
    // What is asked for meanwhile waits for the next frame.
    for (std::size_t i = 0, count = _jobs.size(); i < count; ++i) {
        Job& job = *_jobs[i];
        try {
            Advance(job);
        } catch (...) {
            ReportException("the scene " + job.name, std::current_exception());
            Discard(job);
            job.load->_failed = job.load->_done = true;  // nobody waits for ever
        }
    }
    std::erase_if(_jobs, [](auto& job) { return job->load->_done; });
}

void Scenes::Advance(Job& job) {
    SceneLoad& load = *job.load;
    if (job.unload) {
        Scene* scene = job.unloaded ? job.unloaded->Get() : Find(job.name);
        if (scene && All().size() > 1)
            End(*scene);
        else
            Fail(job, scene ? "the last scene can't be unloaded" : "it isn't loaded");
        load._progress = 1;
        load._done = true;
    } else if (!job.text) {
        Open(job);
    } else if (load._progress < 1) {
        constexpr std::size_t frames = 10;  // that a load takes, however much there is
        Build(job, (job.objects.size() + frames - 1) / frames);
    } else if (load._allowed) {
        Activate(job, {});
        load._done = true;
    }
}

void Scenes::Fail(Job& job, const std::string& why) {
    LogWarning("the scene \"" + job.name + "\": " + why);
    job.load->_failed = job.load->_done = true;
}

void Scenes::Discard(Job& job) {
    if (!job.scene) return;
    EndObjects(*job.scene);
    GetWorld()._lists->goneScenes.push_back(std::move(job.scene));
}

// Its objects sleep until all of them stand.
void Scenes::Open(Job& job) {
    job.scene.reset(new Scene(job.name));
    job.scene->_asleep = true;
    job.text = std::make_unique<TemplateText>(GetWorld(), *job.scene, "scenes/" + job.name);
    const auto* top = job.text->Load("scenes/" + job.name);
    if (!top) return Fail(job, "there is no such text");
    const auto installers = [&]() -> SceneObject& {
        if (!job.installers) job.installers = job.text->Build("Installers", TemplateText::Plain(), nullptr);
        return *job.installers;
    };
    for (const auto& [key, value] : top->GetObject()) {
        const std::string_view name(key.GetString(), key.GetStringLength());
        if (name == "installers") {
            job.text->AddComponents(installers(), value);
            if (job.mode == LoadMode::Add)
                LogWarning("scenes/" + job.name + ": an added scene's installers do nothing");
        } else if (name == "objects") {
            job.objects = TemplateText::Named(value);
        } else {
            LogWarning("scenes/" + job.name + ": a scene has no \"" + std::string(name) + "\"");
        }
    }
    const auto joining = JoiningInstallers().find(job.name);
    if (job.mode == LoadMode::Replace && joining != JoiningInstallers().end())
        for (const ComponentType* each : joining->second) installers().Attach(*each);
}

void Scenes::Build(Job& job, std::size_t count) {
    for (const std::size_t end = std::min(job.built + count, job.objects.size()); job.built < end; ++job.built)
        job.text->Build(job.objects[job.built].first, *job.objects[job.built].second, nullptr);
    if (job.built < job.objects.size()) {
        job.load->_progress = static_cast<float>(job.built) / static_cast<float>(job.objects.size());
    } else {
        job.text->ReadFields();
        job.load->_progress = 1;
    }
}

// `fresh` are containers that are to be initialized with the scene's.
void Scenes::Activate(Job& job, std::vector<Container*> fresh) {
    World& world = GetWorld();
    auto& lists = *world._lists;
    const bool replaces = job.mode == LoadMode::Replace;
    if (replaces) Clear();

    Scene& scene = *job.scene;
    lists.scenes.push_back(std::move(job.scene));
    if (replaces) {
        End(*lists.scenes.front());  // the empty one that Clear left
        GlobalBase::RenewAll(Renew::WithScene);
        _container = std::make_unique<Container>(_project);
        fresh.push_back(_container.get());
        Install(scene.Roots(), *_container);
        _container->Prepare();
        world.SetContainers({_project, _container.get()});
    }
    for (SceneObject* top : scene.Roots())
        if (Container* container = world.GetContainer()) Trees::Inject(*top, *container);
    scene._asleep = false;
    SceneObject::WakeUp(scene.Roots());                                   // with what was made meanwhile
    if (job.installers) job.installers->GetTransform().SetLastSibling();  // the first top object is the text's first
    Loaded.Fire(scene, job.mode);
    Container::Initialize(fresh);
}

void Scenes::Install(const std::vector<SceneObject*>& objects, Container& container) {
    for (SceneObject* object : objects)
        for (Installer* installer : object->GetAll<Installer>()) {
            installer->_container = &container;
            Guarded(*installer, "InstallBindings", [&] { installer->InstallBindings(); });
        }
}

void Scenes::Stop() {
    for (auto& job : _jobs) Discard(*job);
    _jobs.clear();
    Clear();
}

// The order that the game's services rely on: they dispose while all objects live, and outlive these.
void Scenes::Clear() {
    World& world = GetWorld();
    auto& lists = *world._lists;
    if (_container) Leaving.Fire();
    for (auto& scene : lists.scenes) scene->_leaving = true;
    if (_container) _container->Dispose();
    lists.scenes.emplace_back(new Scene(""));
    while (lists.scenes.size() > 1) End(*lists.scenes.front());
    EndObjects(*lists.scenes.front());  // what came there meanwhile, while its services are
    world.SetContainers({_project});
    _container.reset();
}

void Scenes::EndObjects(Scene& scene) {
    scene._leaving = scene._asleep = true;  // what is made there from now on never wakes
    do {
        while (!scene._roots.empty()) GetWorld().End(scene._roots.front()->Object());
        GetWorld().EndTrees();
    } while (!scene._roots.empty());
}

void Scenes::End(Scene& scene) {
    auto& lists = *GetWorld()._lists;
    EndObjects(scene);
    const auto place =
        std::find_if(lists.scenes.begin(), lists.scenes.end(), [&](auto& each) { return each.get() == &scene; });
    lists.goneScenes.push_back(std::move(*place));
    lists.scenes.erase(place);
    if (lists.active == &scene) lists.active = lists.scenes.front().get();
    if (!scene.Name().empty()) Unloaded.Fire(scene);
    scene.Vanish();
}

void Scenes::Start(Container& project, const std::string& name) {
    World& world = GetWorld();
    _project = &project;
    world.SetContainers({&project});

    TemplateText text(world, *world._lists->surviving, "project");
    SceneObject* object = nullptr;
    if (const auto* top = text.Load("project"))
        if (const auto installers = top->FindMember("installers"); installers != top->MemberEnd()) {
            object = text.Build("Project", TemplateText::Plain(), nullptr);
            text.AddComponents(*object, installers->value);
            text.ReadFields();
            Install({object}, project);
        }
    project.Prepare();
    if (object) {
        Trees::Inject(*object, project);
        Trees::Wake(*object);
    }

    Job job{.name = name};
    Open(job);
    if (!job.load->Failed()) Build(job, job.objects.size());
    if (!job.load->Failed())
        Activate(job, {&project});
    else
        Container::Initialize({&project});
}

}  // namespace engine

SYSTEM(engine::Scenes)
