// The forsaken land, where worlds fight each other for points.
#pragma once

namespace ForsakenLand {
void TellResult(); // to who has come out of it: his own, and who is best
}
