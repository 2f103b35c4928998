/*
 * Runs the io_context on one thread, again whenever it returns early, until the destructor stops
 * it.
 */
#include "net/CNetworkService.h"

CNetworkService::CNetworkService() {
    thread = std::thread([this] {
        while (!context.stopped()) Guarded("network thread", [this] { context.run(); });
    });
}

CNetworkService::~CNetworkService() {
    context.stop();
    thread.join();
}
