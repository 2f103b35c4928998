/*
 * Splits typed text into host and port, and keeps one address in the preferences under two keys.
 */
#include "net/ServerAddress.h"

#include "engine/Preferences.h"
#include "engine/TextTools.h"

static constexpr const char *HostKey = "SERVER_IP", *PortKey = "SERVER_PORT";

ServerAddress ServerAddress::Read(const std::string& text) {
    const size_t colon = text.find(':');
    // Without a colon, npos as the length makes substr take the whole text as host.
    return {text.substr(0, colon),
            colon == text.npos ? UsualPort : ParseNumberOr(text.substr(colon + 1), int{UsualPort})};
}

ServerAddress ServerAddress::Kept() {
    return {Preferences().GetText(HostKey), Preferences().GetInt(PortKey)};
}
void ServerAddress::Keep() const {
    Preferences().SetText(HostKey, Host);
    Preferences().SetInt(PortKey, Port);
}
