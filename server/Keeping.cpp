/*
 * Records which structs of features are saved, and turns what features hold into JSON and back.
 * The templates in Keeping.h call TakeName as the program starts, and Features::Of fills the
 * groups that Write puts out. Read only stores the JSON; a struct is made from it when its feature
 * first asks.
 */
#include "server/Keeping.h"

namespace Server {

static std::map<std::string_view, Keeping::Saver>& Savers() {
    // Made at the first call, since TakeName runs while other globals are still being set up.
    static std::map<std::string_view, Keeping::Saver> all;
    return all;
}
const std::map<std::string_view, Keeping::Saver>& Keeping::SavedFeatures() {
    return Savers();
}
bool Keeping::TakeName(std::string_view name, Lasts howLong, const std::type_info& by, Saver saver) {
    static std::map<std::pair<std::string_view, Lasts>, const std::type_info*> taken;
    // Features keeps both in one group
    const Lasts group = howLong == Lasts::WhileTheServerRuns ? Lasts::Always : howLong;
    // An entry that exists stays as it is, so `first` is the earlier owner of the name.
    const std::type_info* first = taken.emplace(std::pair(name, group), &by).first->second;
    if (*first != by)
        throw std::logic_error(fmt::format("Two features keep a {}: {}, {}", name, first->name(), by.name()));
    if (saver) Savers()[name] = saver;
    return true;
}

void Features::BeginDay(uint32_t newDay) {
    // References that Of gave to today's structs are invalid once the day changes.
    if (std::exchange(day, newDay) != newDay) today = {};
}

void Features::SignIn() {
    told = {};
}

void Features::Write(std::string& to, const Group& group) {
    char before = '{';
    const auto begin = [&](std::string_view name) { to += fmt::format("{}\"{}\":", std::exchange(before, ','), name); };
    for (const auto& [name, kept] : group.States) {
        if (!kept.Write) continue;
        begin(name);
        kept.Write(to, kept.State);
    }
    // Data of features that haven't asked for it yet is passed on unchanged; otherwise the next
    // save would lose it.
    for (const std::string& name : group.Earlier.Names()) {
        if (group.States.contains(name)) continue;
        begin(name);
        to += group.Earlier[name].Write();
    }
    to += before == '{' ? "{}" : "}";
}

void Features::Write(std::string& to) const {
    to += fmt::format("{{\"Day\":{},\"Today\":", day);
    Write(to, today);
    to += ",\"Lasting\":";
    Write(to, lasting);
    to += '}';
}
void Features::Read(const Json& from) {
    day = static_cast<uint32_t>(from["Day"].Long());
    today = {{}, from["Today"]};
    lasting = {{}, from["Lasting"]};
}

} // namespace Server
