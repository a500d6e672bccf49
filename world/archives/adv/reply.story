# A quest that is only told: the clock gets a letter, and answers it.
bg night
music calm
enter yoru closed at=180 time=0 &
fade in time=1
: その夜。郵便局の、夜間窓口。 | That night, at the night window of the post office.
sound steps
enter hina at=-180
hina: ヨル。手紙って、\n時計にも出せる？ | Yoru? Can one write to a clock?
yoru calm: 切手がはってあれば、月にも出せる。\n返事は、おそいけどね。 | With a stamp on it you can write to the moon. It's slow to answer, mind.
hina glad: じゃあ、これ。\n「また来ます」って書いた。 | Then this one, please. It says "I'll come again."
sound paper
yoru closed: おあずかりします。<wait=0.5>\n……はい、お返事。 | Received.<wait=0.5>\n…And here's the reply.
hina startled: まだ出してないよ！ | But it hasn't gone yet!
yoru glad: あのひと、一週間ぶん\n進んでいるんだ。はりきりすぎて。 | He is running a week fast. Sheer eagerness.
sound paper
still card at=0,360 &
: はがきには、大きな字でひとこと。\n<color=#6b3fb0>「元気だ」</color> | Two words, in very large letters:\n<color=#6b3fb0>"QUITE WELL."</color>
still card off
clear
item
sound bell volume=0.6
wait 0.8
screen rain
sound rain
face yoru calm
light all
wait 1
hina calm: あ。<wait=0.5>……雨。 | Oh.<wait=0.5> …Rain.
yoru closed: 先週のぶんだね。\n丘の水たまりも、これで帰れる。 | That will be last week's. Now the puddles on the hills can go home.
hina glad: この雲の名前、決めた。<wait=0.4>\n「おかえり」。 | I know what this cloud is called.<wait=0.4>\nWelcome Back.
yoru calm: ところで、地図の道のおわりが、\nさっきから光っているよ。 | By the way: on the map, something glitters at the end of the road.
clear
veil on time=1
page: どこかの玄関で、\n大きな傘が、ひらく音がした。 | On some doorstep, somewhere,\na large umbrella was opened.
music off time=1.2
sound off
fade out time=1.2
