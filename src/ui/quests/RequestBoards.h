// The boards that list requests, as far as they are open: the window of requests, and its panel in that of quests.
#pragma once

namespace RequestBoards {
void ListChanged(int region); // it offers others now
void StateChanged(int request);
void ValueChanged(int request); // it has come further
} // namespace RequestBoards
