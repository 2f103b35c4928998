/*
 * Asks GLib for the zone with that name and returns the offset, daylight saving time included,
 * that holds in it at the given moment.
 */
#include "engine/TimeZones.h"

#include <glib.h>

std::optional<int> OffsetOfZone(const std::string& zone, int64_t utcSeconds) {
    const std::unique_ptr<GTimeZone, decltype(&g_time_zone_unref)> known(g_time_zone_new_identifier(zone.c_str()),
                                                                         &g_time_zone_unref);
    if (!known) return std::nullopt;
    return g_time_zone_get_offset(known.get(),
                                  g_time_zone_find_interval(known.get(), G_TIME_TYPE_UNIVERSAL, utcSeconds));
}
