// Who lives in the town, for Scene::thing. Of the last four there is only a head among the emoji: they get a body.
#pragma once
#include "tools/scenes/drawing/Scene.h"

constexpr auto alex = "👨🏼‍🔧", rosalie = "👩🏻‍🌾", andrew = "👨🏾‍🍳",
               benjamin = "👨🏻‍🎨", lena = "👩🏽‍🏫", robert = "👨🏽‍🌾",
               william = "🤵🏾‍♂️";
constexpr auto george = "George", lily = "Lily", max = "Max", victoria = "Victoria",
               dancingVictoria = "Victoria_Dances";

QImage pictureOf(const QDir& emoji, const QString& name); // of an emoji, or of somebody painted here
QStringList withBusts(); // who is painted here, and seen elsewhere: those four, and all outfits
