/*
 * Empties the event cache at creation by removing its whole folder; a missing folder is no error,
 * others are logged.
 */
#include "world/CachingController.h"

#include "engine/Files.h"

#include <filesystem>

COMPONENT(CachingController, Component, FIELDS(), ACTIONS())

void CachingController::Created() {
    std::error_code error;
    std::filesystem::remove_all(Files::CacheFolder() + "/eventcache", error);
    if (error) Log::Error("Failed to delete cache: {}", error.message());
}
