#include "engine/core/Log.h"

#include <cstdio>

namespace engine {

void ReportException(std::string_view where, std::exception_ptr error) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& exception) {
        std::fprintf(stderr, "%.*s: %s\n", int(where.size()), where.data(), exception.what());
    } catch (...) {
        std::fprintf(stderr, "%.*s: unknown exception\n", int(where.size()), where.data());
    }
}

}  // namespace engine
