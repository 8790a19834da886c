// Goes to any screen of the game, as a player who has most of it and plenty of coins, and lets a careful eye look at
// each: texts that are cut, what covers a text or a button, lists that are empty, what a finger would miss. Each leaves
// a picture for people: build/pictures/NAME/SCREEN.jpg.
#pragma once
#include "app/drive/Drive.h"
#include "tests/app/StartTest.h"
#include <QSet>

struct Tour : StartTest {
    struct Way {
        QString name, language; // language: a code, or "long" as in --drive's "speak"
        QSize window { 540, 1080 };
        int notch = 0;
        friend void PrintTo(const Way& way, std::ostream* to) { *to << way.name.toStdString(); }
    };
    struct Stopwatch { // where there is one, it takes the time of each screen, and no flaws are looked for
        virtual void begin(Tour& tour) = 0;
        virtual void look(Tour& tour, const QString& screen) = 0;
        virtual void reopen(Tour& tour, const QString& panel, const std::function<void()>& open) = 0;
    };
    static inline Stopwatch* stopwatch = nullptr;

    explicit Tour(const Way& way); // starts the game, and goes to the home screen
    ~Tour() override;
    static void TearDownTestSuite(); // checks that a whole tour has met every panel
    // Starts the game again at this time, and closes what opens by itself. `looksAt`: a name for the pictures of that.
    void comeBack(const char* time, const QString& looksAt = {});

    // Opens a panel, looks at it, and closes it.
    template <class Data> void show(Data request, const QString& more = {}, double after = 2.5)
    {
        const QString name = request.UIPrefabName;
        const auto isOpen = [&] { return UISystem::Instance().TryGetUI(name) != nullptr; };
        const UIRequest shared = std::make_shared<Data>(std::move(request));
        const auto open = [&] { UISystem::Instance().ShowUI(shared); };
        open();
        run(.1);
        EXPECT_TRUE(isOpen()) << name.toStdString();
        look(name + more, after);
        EXPECT_TRUE(stopwatch || isOpen()) << name.toStdString(); // some panels close by themselves, but not so soon
        close();
        if (stopwatch)
            stopwatch->reopen(*this, name, open);
    }
    void show(const char* panel, const QString& more = {}) { show(UIPanelDataBase(panel, UIShowLayer::Popup), more); }
    void close();                                                  // closes all that is open over the screen
    void look(const QString& screen, double after = 2.5);          // scrolls through all lists, too
    void expectRoomFor(const QString& text, const QString& place); // the text isn't cut; empty: no text is
    // Texts that take turns in one place, by their keys: where one of them is to be seen, all others are tried.
    void expectRoomForEach(const QStringList& keys);
    Json does(const QString& command); // a command of --drive
    void run(double seconds) { m_drive.frames.Pass(seconds); }

    static QList<QQuickItem*> listsIn(QQuickItem* item); // only lists that a finger can scroll

private:
    void begin(const char* time);
    void openOffers();
    void save(const char* type, const QString& key, const QVariant& value);
    Json::Array flaws(), small();
    void keepPicture(const QString& name);
    void inspect(const QString& screen);
    void tell(const QString& flaw);

    const Way m_way;
    const FaultLog m_faults;
    Drive m_drive { phone(), m_faults };
    QSet<QString> m_told;
};
