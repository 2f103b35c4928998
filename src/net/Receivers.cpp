/*
 * Keeps one receiver per message number in a table that Add fills and Find reads.
 */
#include "net/Receivers.h"

#include "protocol/Messages.h"

#include <fmt/format.h>

// The table is built on first use, so Add also works while other statics are being initialised.
static std::array<Receivers::Receiver, MostMessages>& AllReceivers() {
    static std::array<Receivers::Receiver, MostMessages> all{};
    return all;
}

void Receivers::Add(uint16_t message, Receiver receiver) {
    if (*NameOfMessage(message) == 0) throw std::logic_error(fmt::format("Message {} has no record", message));
    if (std::exchange(AllReceivers().at(message), receiver))
        throw std::logic_error(fmt::format("{} is received twice", NameOfMessage(message)));
}

Receivers::Receiver Receivers::Find(uint16_t message) {
    return message < MostMessages ? AllReceivers()[message] : nullptr;
}
