/*
 * Keeps a list of handlers for each notice.
 */
#include "game/Notices.h"

static std::map<BadgeNews, Handlers<>>& AllNotices() {
    // Made at first use, since other source files call Of during static initialisation.
    static std::map<BadgeNews, Handlers<>> all;
    return all;
}

Handlers<>& Notices::Of(BadgeNews what) {
    return AllNotices()[what];
}
void Notices::BadgeSync(BadgeNews what) {
    if (const auto found = AllNotices().find(what); found != AllNotices().end()) found->second.Fire();
}
