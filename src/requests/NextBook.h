// Whoever has read a book is asked whether to read another one of the bag that teaches something new; once for each.
// Its source is ItemRequests_Use.cpp.
#pragma once

void OfferNextBook(int read);
