#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

#include <optional>
#include <string>

namespace engine {

ENUM(AdvertKind, Rewarded, FullScreen)

struct AdvertImpression {
    AdvertKind Kind{};
    std::string Placement;
    std::optional<double> Revenue;  // in US dollars
};

// The network that fills adverts. Everything that it tells comes in a later frame than the call that caused it.
class Adverts : public Trackable {
public:
    virtual ~Adverts() = default;
    virtual void Start(const std::string& key) = 0;
    virtual void Load(AdvertKind kind) = 0;  // ends in Ready or Unavailable
    virtual bool IsReady(AdvertKind kind) const = 0;
    // Uses up the advert that was loaded. Opened is told, then Impression, for a rewarded one Rewarded, and Closed; or
    // Failed alone. Each comes with the number that this answers, so that late news of one showing are never taken for
    // the next one's.
    virtual int Show(AdvertKind kind, const std::string& placement = "") = 0;

    // A strip at an edge of the screen.
    virtual void LoadBanner(bool atTop) = 0;
    virtual void ShowBanner(bool show) = 0;
    virtual void DropBanner() = 0;
    virtual int BannerHeight() const = 0;  // in pixels

    Signal<AdvertKind> Ready, Unavailable;
    Signal<int /*showing*/> Opened, Rewarded, Closed, Failed;
    Signal<const AdvertImpression&> Impression;
};

}  // namespace engine
