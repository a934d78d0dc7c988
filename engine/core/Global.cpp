#include "engine/core/Global.h"

namespace engine {

static GlobalBase* first = nullptr;

GlobalBase::GlobalBase(Renew when) : _when(when), _next(std::exchange(first, this)) {}

GlobalBase::~GlobalBase() {
    for (GlobalBase** at = &first; *at; at = &(*at)->_next)
        if (*at == this) {
            *at = _next;
            return;
        }
}

void GlobalBase::RenewAll(Renew when) {
    for (GlobalBase* each = first; each; each = each->_next)
        if (when == Renew::WithProgram || each->_when == when) each->Reset();
}

}  // namespace engine
