// The tabs of the siege window, in their order.
#pragma once

namespace SiegeTab {
enum : int { Declarations, Allies, Ways, Management };
}
