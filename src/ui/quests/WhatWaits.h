// What makes it worth to come back, for who leaves and who returns.
#pragma once

#include <string>

// How the story goes on, what he lacks for better gear, what the week is for and pays, and what tomorrow brings.
std::string WhatWaits();
std::string GuestOfDay(int daysAhead); // who comes to the grounds today, or so many days later; empty for beginners
