#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace offers {

// Which products the offers show, by their uids.
class OffersData final : public engine::Trackable {
public:
    FIELDS(_dublonOffers, _dublon3Offers, _bigBackpackOfferName, _repeatBigBackpackOffer)
    const std::vector<std::string>& GetDublonOffers() const { return _dublonOffers; }  // tried in order; the last fits
    const std::vector<std::string>& GetDublonOffers3() const { return _dublon3Offers; }
    const std::string& BigBackpackOfferName() const { return _bigBackpackOfferName; }
    int RepeatBigBackpackOffer() const { return _repeatBigBackpackOffer; }  // every how many requests it shows again

private:
    std::vector<std::string> _dublonOffers, _dublon3Offers;
    std::string _bigBackpackOfferName;
    int _repeatBigBackpackOffer = 3;
};

}  // namespace offers
