/*
 * Declares the local services, which share one StandIns and mostly one Answers. They hold the
 * settings by reference and read them as they work, so a change takes effect without telling any
 * of them. Both shared objects must outlive the services. Waiting answers in turn point back at
 * the adverts and the shop, so these must still exist whenever Answers runs what is due.
 */
#pragma once
// What stands in for the services outside: each answers like the real one, as StandIns says.

#include "engine/device/Adverts.h"
#include "engine/device/Analytics.h"
#include "engine/device/Answers.h"
#include "engine/device/GameServer.h"
#include "engine/device/Notifications.h"
#include "engine/device/Reachability.h"
#include "engine/device/StandIns.h"

namespace engine {

class Files;

class LocalReachability final : public Reachability {
public:
    explicit LocalReachability(const StandIns& settings) : _settings(settings) {}
    bool Reachable() const override { return _settings.Reachable; }

private:
    const StandIns& _settings;
};

class LocalAdverts final : public Adverts {
public:
    LocalAdverts(const StandIns& settings, Answers& answers) : _settings(settings), _answers(answers) {}
    void Start(const std::string& /*key*/) override {}
    void Load(AdvertKind kind) override;
    // Turns true only when the answer to Load arrives, not at the call, and false again at the
    // next Show.
    bool IsReady(AdvertKind kind) const override { return _ready[static_cast<int>(kind)]; }
    int Show(AdvertKind kind, const std::string& placement) override;
    void LoadBanner(bool /*atTop*/) override {}  // nobody pays for one here
    void ShowBanner(bool /*show*/) override {}
    void DropBanner() override {}
    int BannerHeight() const override { return 0; }

private:
    // Fires the event after the given seconds with the number of the latest showing, the one that
    // Show returns.
    void Tell(double seconds, Signal<int>& event);
    const StandIns& _settings;
    Answers& _answers;
    // Indexed by the number behind AdvertKind, which must be 0 or 1. One advert of each kind can
    // be ready; loading twice doesn't store two.
    bool _ready[2] = {};
    // Counts silent and failed showings too, so the first Show returns 1 and numbers don't repeat.
    int _showings = 0;
};

// Remembers what was bought in a file of its own, as a real store would whatever becomes of the player's saves.
class LocalStore final : public Store {
public:
    LocalStore(const StandIns& settings, Answers& answers, Files& files);
    void Offer(std::vector<StoreProduct> products) override;
    // False until something has been offered, and again whenever the settings take the connection
    // away.
    bool IsReady() const override { return _settings.Reachable && !_products.empty(); }
    void Buy(const std::string& id, Callback<PurchaseResult> answered) override;
    std::string PriceText(const std::string& id) const override;
    double Price(const std::string& id) const override;
    std::string Currency(const std::string& /*id*/) const override { return "USD"; }
    std::vector<std::string> Owned() const override { return _owned; }
    bool Owns(const std::string& id) const override;

private:
    // Null for an unknown id. The pointer holds only until the next Offer.
    const StoreProduct* Find(const std::string& id) const;
    // Records ownership on disk before any signal fires, so listeners already find the product in
    // Owned.
    void Credit(const StoreProduct& product);
    const StandIns& _settings;
    Answers& _answers;
    Files& _files;
    std::string _file;
    std::vector<StoreProduct> _products;
    // Ids in the order of purchase, read from _file at the start and written back whole after each
    // addition.
    std::vector<std::string> _owned;
};

// Update takes the status from the settings, and Show turns Required into Obtained.
class LocalConsent final : public Consent {
public:
    LocalConsent(const StandIns& settings, Answers& answers) : _settings(settings), _answers(answers) {}
    void Update(Callback<bool> answered) override;
    void Load(Callback<bool> answered) override;
    void Show(Callback<bool> answered) override;
    // True only between an Update that found Required and the agreement in Show; a loaded form
    // isn't needed for it.
    bool IsAvailable() const override { return _status == ConsentStatus::Required; }
    ConsentStatus Status() const override { return _status; }
    // Forgets the loaded form as well, so both Update and Load are needed before Show can obtain
    // consent again.
    void Reset() override { _status = ConsentStatus::Unknown, _loaded = false; }

private:
    const StandIns& _settings;
    Answers& _answers;
    ConsentStatus _status = ConsentStatus::Unknown;
    // Follows the latest Load: one made without a connection drops a form loaded earlier.
    bool _loaded = false;
};

// Nothing appears outside the program; the list tells what would.
class LocalNotifications final : public Notifications {
public:
    LocalNotifications(const StandIns& settings, Answers& answers, const Clock& clock)
        : _settings(settings), _answers(answers), _clock(clock) {}
    // The setting is read at the call, and no permission is remembered: the other methods work the
    // same after a refusal.
    void AskPermission(Callback<bool> answered) override {
        _answers.Give(std::move(answered), _settings.Notifications);
    }
    bool HasChannel(const std::string& id) const override;
    void AddChannel(NotificationChannel channel) override;
    void Schedule(Notification notification) override;
    int ScheduleNew(Notification notification) override;
    NotificationStatus Status(int id) const override;
    void Cancel(int id) override;
    // Removes delivered ones too, so ScheduleNew starts again from 1. Channels stay.
    void CancelAll() override { _list.clear(); }
    std::vector<Notification> List() const override { return _list; }

private:
    const StandIns& _settings;
    Answers& _answers;
    const Clock& _clock;
    std::vector<NotificationChannel> _channels;
    // Holds each id at most once, as Schedule first cancels the old holder and ScheduleNew
    // searches for a free id.
    std::vector<Notification> _list;
};

// Needs neither settings nor Answers: events are logged and kept at once, with or without a
// connection. Revenue and attribution all end in Report.
class LocalAnalytics final : public Analytics {
public:
    void Report(const std::string& event, const EventData& data) override;
    void ReportRevenue(double amount, const std::string& currency) override;
    void StartAttribution(const std::string& token) override;
    void Attribute(const std::string& token, double revenue, const std::string& currency) override;

    struct Event {
        std::string Name;
        EventData Data;
    };
    const std::vector<Event>& Sent() const { return _sent; }  // oldest first

private:
    std::vector<Event> _sent;
};

// Answers directly in the call and keeps no state between requests; any delay is left to whoever
// calls it.
class LocalGameServer final : public GameServer {
public:
    LocalGameServer(const StandIns& settings, const Clock& clock) : _settings(settings), _clock(clock) {}
    WebAnswer Answer(const WebRequest& request) override;

private:
    const StandIns& _settings;
    const Clock& _clock;
};

}  // namespace engine
