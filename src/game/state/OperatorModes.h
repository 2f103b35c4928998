// The entries of GameMain::bOperator: whether the player is an operator, and what he hides on his screen.
#pragma once

namespace OperatorMode {
enum : int { IsOne, WithoutNames, WithoutScreen, WithoutHimself, Count };
} // namespace OperatorMode
