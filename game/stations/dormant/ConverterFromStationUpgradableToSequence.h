#pragma once
#include <string>

namespace items {
class ContainersFactory;
}

namespace stations {

class Stations;

// Makes a queue of what a station with four slots has saved, before the station is there. No save needs it yet.
class ConverterFromStationUpgradableToSequence {
public:
    ConverterFromStationUpgradableToSequence(items::ContainersFactory& containers, Stations& stations)
        : _containers(containers), _stations(stations) {}
    void Convert(const std::string& uid, const std::string& station) const;

private:
    bool SetReady(const std::string& uid, const std::string& cell, int output) const;  // with what lies there
    items::ContainersFactory& _containers;
    Stations& _stations;
};

}  // namespace stations
