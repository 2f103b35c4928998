// Tells the boards with requests what has changed, if they are open: the window of requests, and the page in the quest
// window.
#pragma once

namespace RequestBoards {
void ListChanged(int region); // the region has other requests now
void StateChanged(int request);
void ValueChanged(int request); // the request has made progress
} // namespace RequestBoards
