/*
 * Fills one shared DeviceState at the first call of Device, and lets the game open addresses and
 * folders through AddressOpener. The battery is only read when ReadBattery is called, which
 * returns the values without storing them.
 */
#include "engine/Device.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/TextTools.h"

#include <SDL.h>
#include <sys/utsname.h>
#include <unistd.h>

DeviceState::DeviceState() {
    int64_t pages = ::sysconf(_SC_PHYS_PAGES), pageSize = ::sysconf(_SC_PAGE_SIZE);
    MemoryMegabytes = static_cast<int>(pages * pageSize >> 20);
    utsname system{};
    ::uname(&system);
    System = std::string(system.sysname) + " " + system.release;
    // The machine's own id must stay on it, so the game only gets a digest of it.
    std::string machine = Files::Read("/etc/machine-id").value_or(system.nodename);
    // 32 digits are the first half of the digest. Another prefix or length would give every device
    // a new Id.
    Id = Ciphers::ToHex(Ciphers::Sha256("client " + machine)).substr(0, 32);
}

std::pair<DeviceState::BatteryKind, float> DeviceState::ReadBattery() {
    int percent = -1;
    const SDL_PowerState state = SDL_GetPowerInfo(nullptr, &percent);
    const float level = percent < 0 ? -1 : static_cast<float>(percent) / 100;
    switch (state) {
    case SDL_POWERSTATE_ON_BATTERY: return {Discharging, level};
    case SDL_POWERSTATE_CHARGING: return {Charging, level};
    case SDL_POWERSTATE_CHARGED: return {Full, level};
    // Without a battery or a known state, a percentage is dropped too.
    default: return {Unknown, -1};
    }
}

DeviceState& Device() {
    static DeviceState state;
    return state;
}

bool DeviceState::OpenAddress(const std::string& address) const {
    if (!Http::IsWebAddress(address)) {
        Log::Warning("This is no web address: {}", address);
        return false;
    }
    if (AddressOpener && AddressOpener(address)) return true;
    Log::Warning("There is no browser for {}", address);
    return false;
}
bool DeviceState::OpenFolder(const std::string& path) const {
    // Escape turns the slashes of the path into %2F as well; they must come back to separate the
    // folders.
    return AddressOpener && AddressOpener("file://" + ReplaceAll(Http::Escape(path), "%2F", "/"));
}
bool DeviceState::OpenInBrowser(const std::string& address) {
    return SDL_OpenURL(address.c_str()) == 0;
}
