// What the start asks of the rooms of the game. Each has a source of its own, FeaturesShop.cpp and its like, and who builds
// a room adds it here, in its place: from the top of the house.
#pragma once

void PlugInFeatures(); // everything that a low floor asks of a higher one, before anything is loaded

void PlugInMenu();

void PlugInTileGame();

void PlugInCards();
void BeginCards(); // timed offers and events begin once the main menu is there

void PlugInTeams();

void PlugInPromotion();

void PlugInPass();
void LoadPassTables();
void LoadPass();

void PlugInEvents();
void LoadEvents();
void BeginEvents();

void PlugInFair();
void LoadFairTables();
void LoadFair();

void PlugInOffers();
void BeginOffers();

void PlugInBelt(); // Andrew's belt and the collectors
void LoadBeltTables();
void LoadBelt();

void PlugInShop();
