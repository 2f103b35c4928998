#include "server/Faults.h"

namespace Server {

static constexpr std::pair<std::string_view, int Faults::*> switches[] = {
    {"version", &Faults::Version},
    {"newer", &Faults::Newer},
    {"review", &Faults::Review},
    {"sign", &Faults::Sign},
    {"sms", &Faults::Sms},
    {"certify", &Faults::Certify},
    {"upload", &Faults::Upload},
    {"login", &Faults::Login},
    {"token", &Faults::Token},
    {"choice", &Faults::Choice},
    {"queue", &Faults::Queue},
    {"creatable", &Faults::Creatable},
    {"create", &Faults::Create},
    {"cut-bytes", &Faults::CutBytes},
    {"cut-messages", &Faults::CutMessages},
    {"cut-inside", &Faults::CutInside},
    {"cut-on", &Faults::CutOn},
    {"garbage-messages", &Faults::GarbageMessages},
    {"delay-ms", &Faults::DelayMs},
};

int* Faults::Find(std::string_view name) {
    for (const auto& [known, value] : switches)
        if (known == name) return &(this->*value);
    return nullptr;
}

std::vector<std::string_view> Faults::Names() {
    std::vector<std::string_view> names;
    for (const auto& [name, value] : switches) names.push_back(name);
    return names;
}

} // namespace Server
