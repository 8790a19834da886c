// Paints the large pictures of the town: each chapter's, which its levels uncover piece by piece and which the home page
// then wears. A new one is a function in a file of its own, and a line here. Usage: scenes EMOJI TO [NAME], both folders.
#include "Scene.h"
#include <QCoreApplication>
#include <future>

void dustyKitchen(Scene&), fullKitchen(Scene&), bridgeSquare(Scene&), grandmasGarden(Scene&), tinkerYard(Scene&),
    greenhouse(Scene&), wishingTree(Scene&), soapStreet(Scene&), harbour(Scene&);

static const std::pair<const char*, void (*)(Scene&)> pictures[] {
    { "chapter00_Skin", dustyKitchen },
    { "chapter01_Skin", fullKitchen },
    { "chapter02_Skin", bridgeSquare },
    { "chapter03_Skin", grandmasGarden },
    { "chapter04_Skin", tinkerYard },
    { "chapter05_Skin", greenhouse },
    { "chapter06_Skin", wishingTree },
    { "chapter07_Skin", soapStreet },
    { "chapter08_Skin", harbour },
};

int main(int count, char** arguments)
{
    const QCoreApplication program(count, arguments);
    if (count < 3)
        qFatal("usage: scenes EMOJI TO [NAME]");
    const QDir emoji(arguments[1]), to(arguments[2]);
    std::vector<std::future<void>> painted;
    for (const auto& [name, paint] : pictures)
        if (count == 3 || QString(name).contains(arguments[3]))
            painted.push_back(std::async(std::launch::async, [=, &emoji, &to] {
                Scene scene(emoji);
                paint(scene);
                scene.painter.end();
                const QString file = to.filePath(QString(name) + ".jpg");
                if (!scene.image.convertToFormat(QImage::Format_RGB32).save(file, nullptr, 88))
                    qFatal("%s can't be written", qPrintable(file));
            }));
    for (auto& one : painted)
        one.get();
}
