#pragma once
#include "engine/core/Fields.h"

namespace ads {

// How a request for an advert ended. Only Success is rewarded.
ENUM(Result, Success, NoInternet, NoAdvertise, Fail, Close, GlobalError)

}  // namespace ads
