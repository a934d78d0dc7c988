/*
 * Builds and owns the files, the store, the device, the web and the local services, and binds them
 * into a container. The constructor makes them all, then reads the player's settings and routes
 * the game server's address to the local one. After that the program's loop drives them:
 * BeginFrame passes on the connection and lets answers out, EndFrame lets the store write. Abandon
 * cuts this short.
 */
#include "engine/device/Outside.h"

#include "engine/container/Container.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/device/LocalServices.h"
#include "engine/web/Web.h"

#include <random>

namespace engine {

namespace {

std::string RandomId() {
    // Two draws of 32 bits make one 64-bit seed: 1 and 2 give 4294967298. The first is widened
    // before the shift, which would otherwise push out all its bits.
    std::random_device entropy;
    return Random(std::uint64_t{entropy()} << 32 | entropy()).UniqueId();
}

}  // namespace

// The order of the members matters: files comes before what is built from it, and answers before
// the services that refer to it. Destruction runs backwards, so those go first.
struct Outside::Parts {
    Parts(const Clock& clock, const Options& options, const StandIns& settings)
        : files(options.In),
          store(Files::Join(files.Saves(), "store.db")),
          device(files, options.Display, options.NewId.empty() ? RandomId() : options.NewId),
          web(clock, files),
          answers(clock),
          reachability(settings),
          adverts(settings, answers),
          shop(settings, answers, files),
          consent(settings, answers),
          notifications(settings, answers, clock),
          server(settings, clock) {}

    Files files;
    KeyValueStore store;
    Device device;
    App app;
    Web web;
    Answers answers;
    LocalReachability reachability;
    LocalAdverts adverts;
    LocalStore shop;
    LocalConsent consent;
    LocalNotifications notifications;
    LocalAnalytics analytics;
    LocalGameServer server;
};

Outside::Outside(Clock& clock, Options options)
    : _standIns(options.Services), _parts(new Parts(clock, options, _standIns)) {
    const std::string file = Files::Join(_parts->files.Saves(), "services.json");
    // The services already exist, but see these values because they refer to _standIns. A missing
    // file is no error and leaves the options as they were.
    if (auto text = _parts->files.Read(file); text && !FromJson(*text, _standIns))
        LogError("[Outside] " + file + " isn't JSON");
    _parts->web.WaitForAnswers(options.Exact);
    _parts->web.Serve(GameServer::Local, [this](const WebRequest& request) { return _parts->server.Answer(request); });
}
// Defined here because the unique_ptr can delete Parts only where its definition is known.
Outside::~Outside() = default;

void Outside::Bind(Container& project) {
    project.Bind(_parts->files);
    project.Bind(_parts->store);
    project.Bind(_parts->device);
    project.Bind(_parts->app);
    project.Bind(_parts->web);
    // Bound under the interface, so those who ask for the service needn't know the local class.
    project.Bind<Reachability>(_parts->reachability);
    project.Bind<Adverts>(_parts->adverts);
    project.Bind<Store>(_parts->shop);
    project.Bind<Consent>(_parts->consent);
    project.Bind<Notifications>(_parts->notifications);
    project.Bind<Analytics>(_parts->analytics);
    project.Bind<GameServer>(_parts->server);
}

Files& Outside::GetFiles() { return _parts->files; }
KeyValueStore& Outside::GetStore() { return _parts->store; }
Device& Outside::GetDevice() { return _parts->device; }
App& Outside::GetApp() { return _parts->app; }
LocalAnalytics& Outside::GetAnalytics() { return _parts->analytics; }

void Outside::BeginFrame() {
    // Set before Web's own frame begins, so that a changed setting counts in this frame already.
    _parts->web.SetConnected(_standIns.Reachable);
    _parts->web.BeginFrame();
    _parts->answers.BeginFrame();
}
void Outside::EndFrame() { _parts->store.EndFrame(); }
void Outside::Abandon() {
    _parts->store.Abandon();
    _parts->files.Abandon();
    // Answers still waiting are dropped, so their callbacks don't run.
    _parts->answers.Clear();
}

}  // namespace engine
