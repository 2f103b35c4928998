// After reading a book, the player is asked whether he wants to read another one of his bag that teaches something new.
// He is asked only once about each. The source file is ItemRequests_Use.cpp.
#pragma once

void OfferNextBook(int read); // read: the kind of book that he has just read
