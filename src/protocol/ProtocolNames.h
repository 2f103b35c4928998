// The names of protocol ids, for the log and for tables that list them.
#pragma once

#include <cstdint>
#include <span>

struct ProtocolName {
    uint16_t Id;
    const char* Name;
};

// All names in the order of declaration; some ids have two.
std::span<const ProtocolName> ProtocolNames();
// Empty for an unknown id. Of two names the later one holds.
const char* NameOfProtocol(int id);
